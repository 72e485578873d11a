// The format of the rows is explained at `OperationRow` in clients/runtime/operations.ts.

const entityTypes = 'VENUE|POI|POI_ATTRIBUTE|POI_CATEGORY|POI_TYPE|EVENT|EVENT_ATTRIBUTE|EVENT_CATEGORY'

export const customerOperations = {
  CustomerApi: {
    createUsingPOST4: ['POST /api/v1/customers', 'dto:CustomerDto', 'CustomerDto'],
    deleteUsingDELETE: ['DELETE /api/v1/customers/{id}', 'id', 'nothing'],
    getAllCustomersUsingGET: ['GET /api/v1/customers', '', 'CustomerDto[]'],
    getCustomerLanguagesUsingGET: ['GET /api/v1/customers/{id}/languages', 'id', 'LanguageDto[]'],
    getCustomerUsingGET: ['GET /api/v1/customers/{id}', 'id', 'CustomerDto'],
    updateUsingPUT1: ['PUT /api/v1/customers/{id}', 'id dto:CustomerDto', 'CustomerDto', 201],
  },

  DataTransferApi: {
    diffDataUsingPOST: ['POST /api/v1/datatransfer/diff', 'xCustomerID file:file', 'text', 201],
    diffDataUsingPOST1: ['POST /api/v1/datatransfer/{venueId}/diff', 'xCustomerID venueId file:file', 'text', 201],
    exportDataUsingGET: ['GET /api/v1/datatransfer/export', `xCustomerID type?(${entityTypes})`, 'json'],
    exportDataUsingGET1: ['GET /api/v1/datatransfer/{venueId}/export', `xCustomerID venueId type?(${entityTypes})`, 'json'],
    importDataUsingPOST: ['POST /api/v1/datatransfer/import', 'xCustomerID file:file', 'nothing'],
    importDataUsingPOST1: ['POST /api/v1/datatransfer/{venueId}/import', 'xCustomerID venueId file:file', 'nothing'],
  },
} as const
