// The format of the rows is explained at `OperationRow` in clients/runtime/operations.ts.

export const operations = {
  CanonicalEntitlementAPIsApi: {
    deleteEntitlementV3: [
      'DELETE /v3/entitlements/{systemOfRecordId}/{entitlementId}',
      'xCustomerID systemOfRecordId entitlementId',
      'EntitlementBase',
      204,
    ],
    getEntitlementById: [
      'GET /v3/entitlements/{systemOfRecordId}/{entitlementId}',
      'xCustomerID systemOfRecordId entitlementId separateAdditionalFields?',
      'EntitlementBase',
    ],
    getEntitlementsV3: [
      'GET /v3/entitlements',
      'xCustomerID entitlementType?(Entitlement|Ticket) endedWithinDays? includeStatuses? excludeTicketStates? placeIds? userId? email? externalUserId? startDate? systemOfRecordId? separateAdditionalFields? productClasses? appUserId?',
      'EntitlementBase[]',
    ],
    postEntitlementV3: ['POST /v3/entitlements', '*bearer xCustomerID entitlementBase:EntitlementBase', 'EntitlementBase'],
    produceUnifiedOrder: [
      'POST /v3/entitlements/unifiedOrder',
      '*bearer xCustomerID unifiedOrderEntitlementsEvent?:UnifiedOrderEntitlementsEvent',
      'UnifiedOrderEntitlementsEvent',
    ],
    registerTicketUsingPOSTV3: [
      'POST /v3/entitlements/{systemOfRecordId}/registration',
      'xCustomerID systemOfRecordId publicTicketRegistrationRequestV3:PublicTicketRegistrationRequestV3',
      'PublicTicketRegistrationResponse',
    ],
    updateEntitlement: [
      'PUT /v3/entitlements/{systemOfRecordId}/{entitlementId}',
      '*bearer xCustomerID systemOfRecordId entitlementId entitlementBase:EntitlementBase',
      'EntitlementBase',
    ],
  },

  DisplayClassAPIsApi: {
    createDisplayClass: [
      'POST /v1/displayClasses',
      'xCustomerID entitlementDisplayClass:EntitlementDisplayClass',
      'EntitlementDisplayClass',
    ],
    deleteDisplayClassById: ['DELETE /v1/displayClasses/{classId}', 'xCustomerID classId', 'EntitlementDisplayClass'],
    getDisplayClassById: ['GET /v1/displayClasses/{classId}', 'xCustomerID classId', 'EntitlementDisplayClass'],
    getDisplayClasses: ['GET /v1/displayClasses', 'xCustomerID', 'EntitlementDisplayClass[]'],
    putDisplayClassById: [
      'PUT /v1/displayClasses/{classId}',
      'xCustomerID classId entitlementDisplayClass:EntitlementDisplayClass',
      'EntitlementDisplayClass',
    ],
  },
} as const
