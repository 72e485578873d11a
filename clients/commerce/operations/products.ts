// The format of the rows is explained at `OperationRow` in clients/runtime/operations.ts.

export const productOperations = {
  UnifiedProductApi: {
    createUnifiedProductUsingPOST: ['POST /v1/unified/products', 'xCustomerID unifiedProductRequest:UnifiedProduct', 'UnifiedProduct', 201],
    deleteUnifiedProductByIdUsingDELETE: ['DELETE /v1/unified/products/{productId}', 'xCustomerID productId', 'UnifiedProduct', 204],
    getAllUnifiedProductsForCustomerUsingGET: [
      'GET /v1/unified/products',
      'xCustomerID isActive? itemTypeDescription? name?',
      'UnifiedProduct[]',
    ],
    getUnifiedProductByIdUsingGET: ['GET /v1/unified/products/{productId}', 'xCustomerID productId', 'UnifiedProduct'],
    unifiedProductProducerUsingPOST: [
      'POST /v1/unified/products/unifiedProduct',
      'unifiedProductEvent:UnifiedProductEvent',
      'UnifiedProductEvent',
      201,
    ],
    updateProductByIdUsingPUT: [
      'PUT /v1/unified/products/{productId}',
      'xCustomerID productId productRequest:UnifiedProduct',
      'UnifiedProduct',
      201,
    ],
  },

  UpsellApi: {
    getUpsellForBundleUsingGET: [
      'GET /upsells/places/{placeId}/bundles/{bundleId}',
      'xCustomerID abbreviateSchedules? +bundleId imageResolution? placeId',
      'UpsellResponse',
    ],
    getUpsellForProductUsingGET: [
      'GET /upsells/places/{placeId}/products/{productId}',
      'xCustomerID abbreviateSchedules? imageResolution? placeId +productId',
      'UpsellResponse',
    ],
  },

  WrangleApi: {
    wrangleBundleUsingPOST: [
      'POST /wrangle/places/{placeId}/bundle',
      'xCustomerID placeId bundleRequests:WrangleBundlesRequest[]',
      'WranglerResponse',
      201,
    ],
    wrangleProductModifiersUsingPOST: [
      'POST /wrangle/places/{placeId}/product/modifier',
      'xCustomerID placeId productModifierRequests:WrangledProductModifiersRequest[]',
      'WranglerResponse',
      201,
    ],
    wrangleProductUsingPOST: [
      'POST /wrangle/places/{placeId}/product',
      'xCustomerID placeId productRequests:WrangleProductsRequest[]',
      'WranglerResponse',
      201,
    ],
  },
} as const
