// The format of the rows is explained at `OperationRow` in clients/runtime/operations.ts.

export const paymentOperations = {
  PaymentsApi: {
    addCardUsingPOST: [
      'POST /payments/saved/{placeId}',
      'xCustomerID placeId paymentsAddCardControllerRequest:PaymentsAddCardControllerRequest',
      'json',
      201,
    ],
    deleteCardUsingDELETE: ['DELETE /payments/saved/{placeId}/{cardId}', 'xCustomerID cardId placeId', 'json', 204],
    getPublishableKeyUsingGET: [
      'GET /payments/key/{placeId}',
      'xCustomerID paymentScheme? placeId stripeApiVersion?',
      'PaymentsGetPublishableKeyControllerResponse',
    ],
    retrieveCardsUsingGET: ['GET /payments/saved/{placeId}', 'xCustomerID placeId', 'json'],
    setDefaultCardUsingPOST: ['POST /payments/saved/{placeId}/{cardId}/default', 'xCustomerID cardId placeId', 'json', 201],
  },

  FeesApi: {
    createFeeUsingPOST: ['POST /admin/fees', 'xCustomerID request:AdminFeeRequest', 'AdminFeeResponse', 201],
    deleteFeeUsingDELETE: ['DELETE /admin/fees/{feeId}', 'xCustomerID feeId', 'nothing'],
    getAllFeesUsingGET: ['GET /admin/fees/all', 'xCustomerID', 'AdminFeeResponse[]'],
    getFeeByIdUsingGET: ['GET /admin/fees/{feeId}', 'xCustomerID feeId', 'AdminFeeResponse'],
    getFeesForCustomerUsingGET: ['GET /admin/fees', 'xCustomerID', 'AdminFeeResponse[]'],
    getFeesForVenueUsingGET: ['GET /admin/fees/venues/{venueId}', 'xCustomerID venueId', 'AdminFeeResponse[]'],
    // sends `request` unchanged; `createFeeUsingPOST` drops members that `AdminFeeRequest` does not list
    updateFeeUsingPUT: ['PUT /admin/fees/{feeId}', 'xCustomerID feeId request:json', 'AdminFeeResponse', 201],
  },

  TaxCodesApi: {
    getTaxCodesUsingGET: ['GET /admin/{placeId}/tax-codes', 'xCustomerID placeId', 'AdminTaxCodeResponse[]'],
  },
} as const
