// The format of the rows is explained at `OperationRow` in clients/runtime/operations.ts.

export const menuOperations = {
  getMenusUsingGET1: ['GET /catalogs', 'xCustomerID', 'MenuDescriptorResponse[]'],
  getMenusUsingGET2: ['GET /menus', 'xCustomerID', 'MenuDescriptorResponse[]'],
  getMenusForPlaceUsingGET: ['GET /catalogs/places/{placeId}', 'xCustomerID placeId', 'MenuDescriptorResponse[]'],
  getMenusForPlaceUsingGET1: ['GET /menus/places/{placeId}', 'xCustomerID placeId', 'MenuDescriptorResponse[]'],
  getMenuDescriptorsBulkUsingGET: ['GET /catalogs/bulk', 'xCustomerID placeIds placeIdsString', 'MenuDescriptorsBulkResponse[]'],
  getMenuDescriptorsBulkUsingGET1: ['GET /menus/bulk', 'xCustomerID placeIds placeIdsString', 'MenuDescriptorsBulkResponse[]'],
  postGetMenuDescriptorsBulkUsingPOST: [
    'POST /catalogs/bulk',
    'xCustomerID request:MenuDescriptorsBulkRequest',
    'MenuDescriptorsBulkResponse[]',
    201,
  ],
  postGetMenuDescriptorsBulkUsingPOST1: [
    'POST /menus/bulk',
    'xCustomerID request:MenuDescriptorsBulkRequest',
    'MenuDescriptorsBulkResponse[]',
    201,
  ],
  getMenuUsingGET: ['GET /catalogs/{menuId}', 'xCustomerID abbreviateSchedules? imageResolution? menuId', 'CanonicalMenuResponse'],
  getMenuUsingGET1: ['GET /menus/{menuId}', 'xCustomerID abbreviateSchedules? imageResolution? menuId', 'CanonicalMenuResponse'],
  getMenuForPlaceIdUsingGET: [
    'GET /catalogs/{menuId}/places/{placeId}',
    'xCustomerID abbreviateSchedules? abbreviated? categoryGroup? imageResolution? menuId placeId',
    'MenuResponse',
  ],
  getMenuForPlaceIdUsingGET1: [
    'GET /menus/{menuId}/places/{placeId}',
    'xCustomerID abbreviateSchedules? abbreviated? categoryGroup? imageResolution? menuId placeId',
    'MenuResponse',
  ],
  getProductCategoriesForMenuUsingGET: [
    'GET /catalogs/{menuId}/categories',
    'xCustomerID abbreviateSchedules? imageResolution? menuId',
    'ProductCategoryResponse[]',
  ],
  getProductCategoriesForMenuUsingGET1: [
    'GET /menus/{menuId}/categories',
    'xCustomerID abbreviateSchedules? imageResolution? menuId',
    'ProductCategoryResponse[]',
  ],
  getProductCategoriesForMenuAndCategoryGroupUsingGET: [
    'GET /catalogs/{menuId}/categories/groups/{categoryGroup}',
    'xCustomerID abbreviateSchedules? categoryGroup imageResolution? menuId',
    'ProductCategoryResponse[]',
  ],
  getProductCategoriesForMenuAndCategoryGroupUsingGET1: [
    'GET /menus/{menuId}/categories/groups/{categoryGroup}',
    'xCustomerID abbreviateSchedules? categoryGroup imageResolution? menuId',
    'ProductCategoryResponse[]',
  ],
  getProductCategoriesForMenuAndPlaceUsingGET: [
    'GET /catalogs/{menuId}/places/{placeId}/categories',
    'xCustomerID abbreviateSchedules? imageResolution? menuId placeId',
    'ProductCategoryResponse[]',
  ],
  getProductCategoriesForMenuAndPlaceUsingGET1: [
    'GET /menus/{menuId}/places/{placeId}/categories',
    'xCustomerID abbreviateSchedules? imageResolution? menuId placeId',
    'ProductCategoryResponse[]',
  ],
  getProductCategoriesForMenuAndPlaceAndCategoryGroupUsingGET: [
    'GET /catalogs/{menuId}/places/{placeId}/categories/groups/{categoryGroup}',
    'xCustomerID abbreviateSchedules? categoryGroup imageResolution? menuId placeId',
    'ProductCategoryResponse[]',
  ],
  getProductCategoriesForMenuAndPlaceAndCategoryGroupUsingGET1: [
    'GET /menus/{menuId}/places/{placeId}/categories/groups/{categoryGroup}',
    'xCustomerID abbreviateSchedules? categoryGroup imageResolution? menuId placeId',
    'ProductCategoryResponse[]',
  ],
  getProductsByMenuIdUsingGET: [
    'GET /catalogs/{menuId}/products',
    'xCustomerID abbreviateSchedules? imageResolution? menuId',
    'CanonicalProductResponse[]',
  ],
  getProductsByMenuIdUsingGET1: [
    'GET /menus/{menuId}/products',
    'xCustomerID abbreviateSchedules? imageResolution? menuId',
    'CanonicalProductResponse[]',
  ],
  getProductUsingGET: [
    'GET /catalogs/{menuId}/products/{productId}',
    'xCustomerID abbreviateSchedules? imageResolution? menuId productId',
    'CanonicalProductResponse',
  ],
  getProductUsingGET1: [
    'GET /menus/{menuId}/products/{productId}',
    'xCustomerID abbreviateSchedules? imageResolution? menuId productId',
    'CanonicalProductResponse',
  ],
  getProductsByMenuIdAndProductCategoryIdUsingGET: [
    'GET /catalogs/{menuId}/products/categories/{categoryId}',
    'xCustomerID abbreviateSchedules? categoryId imageResolution? menuId',
    'CanonicalProductResponse[]',
  ],
  getProductsByMenuIdAndProductCategoryIdUsingGET1: [
    'GET /menus/{menuId}/products/categories/{categoryId}',
    'xCustomerID abbreviateSchedules? categoryId imageResolution? menuId',
    'CanonicalProductResponse[]',
  ],
  getProductsByPlaceIdAndMenuIdUsingGET: [
    'GET /catalogs/{menuId}/places/{placeId}/products',
    'xCustomerID abbreviateSchedules? imageResolution? menuId placeId',
    'ProductResponse[]',
  ],
  getProductsByPlaceIdAndMenuIdUsingGET1: [
    'GET /menus/{menuId}/places/{placeId}/products',
    'xCustomerID abbreviateSchedules? imageResolution? menuId placeId',
    'ProductResponse[]',
  ],
  getProductByPlaceUsingGET: [
    'GET /catalogs/{menuId}/places/{placeId}/products/{productId}',
    'xCustomerID abbreviateSchedules? imageResolution? menuId placeId productId -productId2',
    'ProductResponse',
  ],
  getProductByPlaceUsingGET1: [
    'GET /menus/{menuId}/places/{placeId}/products/{productId}',
    'xCustomerID abbreviateSchedules? imageResolution? menuId placeId productId -productId2',
    'ProductResponse',
  ],
  getProductsByPlaceIdMenuIdAndProductCategoryIdUsingGET: [
    'GET /catalogs/{menuId}/places/{placeId}/products/categories/{productCategoryId}',
    'xCustomerID abbreviateSchedules? imageResolution? menuId placeId productCategoryId',
    'ProductResponse[]',
  ],
  getProductsByPlaceIdMenuIdAndProductCategoryIdUsingGET1: [
    'GET /menus/{menuId}/places/{placeId}/products/categories/{productCategoryId}',
    'xCustomerID abbreviateSchedules? imageResolution? menuId placeId productCategoryId',
    'ProductResponse[]',
  ],
  getProductInstancesByMenuIdUsingGET: [
    'GET /menus/{menuId}/products/instances',
    'xCustomerID availableOn? menuId',
    'CanonicalProductInstanceResponse[]',
  ],
  getProductsByMenuIdAndProductCategoryIdUsingGET2: [
    'GET /menus/{menuId}/products/instances/categories/{categoryId}',
    'xCustomerID availableOn? categoryId menuId',
    'CanonicalProductInstanceResponse[]',
  ],
  getProductInstancesByPlaceIdAndMenuIdUsingGET: [
    'GET /menus/{menuId}/places/{placeId}/products/instances',
    'xCustomerID availableOn? menuId placeId',
    'CanonicalProductInstanceResponse[]',
  ],
  getProductsByPlaceIdMenuIdAndProductCategoryIdUsingGET2: [
    'GET /menus/{menuId}/places/{placeId}/products/instances/categories/{productCategoryId}',
    'xCustomerID availableOn? menuId placeId productCategoryId',
    'CanonicalProductInstanceResponse[]',
  ],
  getProductInstanceByMenuAndPlaceIdAndProductIdUsingGET: [
    'GET /menus/{menuId}/places/{placeId}/products/{productId}/instances',
    'xCustomerID availableOn? menuId placeId productId',
    'CanonicalProductInstanceResponse[]',
  ],
} as const
