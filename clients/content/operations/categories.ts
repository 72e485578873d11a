// The format of the rows is explained at `OperationRow` in clients/runtime/operations.ts.

export const categoryOperations = {
  CategoryApi: {
    createUsingPOST3: ['POST /api/v2/{entityType}-categories', 'xCustomerID entityType requestDto:CreateCategoryDto', 'CategoryDto'],
    deleteCategoryUsingDELETE1: ['DELETE /api/v2/{entityType}-categories/{id}', 'xCustomerID entityType id', 'nothing'],
    findCategoryForOwnerUsingGET: [
      'GET /api/v2/{entityType}-categories',
      'xCustomerID entityType venueId? placeId?',
      'CategoryListResponse',
    ],
    getCategoryUsingGET: ['GET /api/v2/{entityType}-categories/{id}', 'xCustomerID entityType id', 'CategoryDto'],
    updateCategoryRanksUsingPUT: [
      'PUT /api/v2/{entityType}-categories/ranks',
      'xCustomerID entityType updateRanksDto:UpdateCategoryRanksDto venueId? placeId?',
      'nothing',
    ],
    updateCategoryUsingPUT: [
      'PUT /api/v2/{entityType}-categories/{id}',
      'xCustomerID entityType id requestDto:UpdateCategoryDto',
      'CategoryDto',
      201,
    ],
    updateChildCategoryRankUsingPUT: [
      'PUT /api/v2/{entityType}-categories/ranks/child',
      'xCustomerID entityType updateChildRankDto:UpdateCategoryChildRankDto venueId? placeId?',
      'nothing',
    ],
    updateParentCategoryRankUsingPUT: [
      'PUT /api/v2/{entityType}-categories/ranks/parent',
      'xCustomerID entityType updateParentRankDto:UpdateCategoryParentRankDto',
      'nothing',
    ],
  },

  AttributeApi: {
    createAttributeUsingPOST: [
      'POST /api/v2/{entityType}-attributes',
      'xCustomerID entityType requestDto:CreateAttributeDto',
      'AttributeDto',
    ],
    deleteAttributeUsingDELETE: ['DELETE /api/v2/{entityType}-attributes/{id}', 'xCustomerID entityType id', 'nothing'],
    // the result type is a single attribute, despite the name
    findAttributeForOwnerUsingGET: [
      'GET /api/v2/{entityType}-attributes',
      'xCustomerID entityType name? type?(ENUM|MULTI_SELECT_ENUM) venueId? placeId? page? perPage? sort?',
      'AttributeDto',
    ],
    getAttributeUsingGET: ['GET /api/v2/{entityType}-attributes/{id}', 'xCustomerID entityType id', 'AttributeDto'],
    updateAttributeUsingPUT: [
      'PUT /api/v2/{entityType}-attributes/{attributeId}',
      'xCustomerID entityType attributeId updateDto:UpdateAttributeDto',
      'AttributeDto',
      201,
    ],
  },
} as const
