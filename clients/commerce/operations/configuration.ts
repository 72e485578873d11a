// The format of the rows is explained at `OperationRow` in clients/runtime/operations.ts.

export const configurationOperations = {
  ConfigApi: {
    deleteCustomerConfigUsingDELETE: ['DELETE /configs/{customerId}', 'customerId', 'json', 204],
    deleteCustomerPlaceConfigUsingDELETE: ['DELETE /configs/{customerId}/places/{placeId}', 'customerId placeId', 'nothing'],
    getAdaptersUsingGET: ['GET /configs/{customerId}/pos', 'customerId', 'PosAdapterResponse'],
    getCustomerConfigUsingGET: ['GET /configs/{customerId}', 'customerId', 'CommerceCustomerConfigResponse'],
    getCustomerPlaceConfigUsingGET: [
      'GET /configs/{customerId}/places/{placeId}',
      'customerId placeId -source',
      'CommerceCustomerPlaceConfigProperties',
    ],
    patchCustomerPlaceConfigUsingPATCH: [
      'PATCH /configs/{customerId}/places/{placeId}',
      'customerId placeId body:json',
      'CommerceCustomerPlaceConfigProperties',
      204,
    ],
    postCustomerPlaceConfigCurrentTimeUsingPOST: [
      'POST /configs/{customerId}/places/{placeId}/currentTime',
      'customerId placeId body:CommerceCustomerPlaceCurrentTimeConfigRequest',
      'CommerceCustomerPlaceConfigProperties',
      201,
    ],
    putCustomerPlaceConfigUsingPUT: [
      'PUT /configs/{customerId}/places/{placeId}',
      'customerId placeId body:CommerceCustomerPlaceConfigProperties',
      'CommerceCustomerPlaceConfigProperties',
      201,
    ],
    upsertCustomerConfigUsingPUT: [
      'PUT /configs/{customerId}',
      'customerId config:CommerceCustomerConfigRequest',
      'CommerceCustomerConfigResponse',
      201,
    ],
  },
} as const
