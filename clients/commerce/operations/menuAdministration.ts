// The format of the rows is explained at `OperationRow` in clients/runtime/operations.ts.

const menuClasses = 'MASTER|DINING|TICKETING|MARKETING|DINING_RESERVATION|ACTIVITY'
/**
 * Spliced into the parameter lists below, where `state(${states})` becomes
 * `state(ACTIVE|INACTIVE|DRAFT|ARCHIVED)`. As a `const` without annotation it keeps its literal
 * type, and `as const` on the table carries that into the row types. Annotated as `string`, it
 * would lose the four values there.
 */
const states = 'ACTIVE|INACTIVE|DRAFT|ARCHIVED'

/**
 * These rows are spread into `MenuApi` after `menuOperations`, so a method name used in both
 * tables would take the row from here. A status at the end of a row makes the call return null on
 * that status: `createMenuUsingPOST` gives null on 201, not an `AdminMenuResponse`. The two
 * listing rows differ in more than the path: `all`, `menuClass`, `name` and `state` carry a `?`
 * only in the one without a place, so neither row can be copied over the other.
 */
export const menuAdministrationOperations = {
  createMenuUsingPOST: ['POST /admin/places/{placeId}/menus', 'xCustomerID placeId menuRequest:AdminMenuRequest', 'AdminMenuResponse', 201],
  getMenusUsingGET: [
    'GET /admin/places/{placeId}/menus',
    `xCustomerID all id menuClass(${menuClasses}) name offset? pageNumber? pageSize? placeId state(${states})`,
    'PageOfAdminMenuResponse',
  ],
  getMenuByIdUsingGET: ['GET /admin/places/{placeId}/menus/{menuId}', 'xCustomerID menuId placeId', 'AdminMenuResponse'],
  updateMenuWithPlaceIdUsingPUT: [
    'PUT /admin/places/{placeId}/menus/{menuId}',
    'xCustomerID menuId placeId menuRequest:AdminMenuRequest',
    'AdminMenuResponse',
    201,
  ],
  setMenuStatusUsingPUT: [
    'PUT /admin/places/{placeId}/menus/{menuId}/state/{state}',
    `xCustomerID menuId placeId state(${states})`,
    'nothing',
  ],
  deleteMenuByPlaceIdUsingDELETE: ['DELETE /admin/places/{placeId}/menus/{menuId}', 'xCustomerID menuId placeId', 'nothing'],
  deleteMenusByPlaceIdUsingDELETE: ['DELETE /admin/places/{placeId}/menus', 'xCustomerID placeId menuIds:json', 'nothing'],
  createMenuWithoutPlaceIdUsingPOST: ['POST /admin/menus', 'xCustomerID menuRequest:AdminMenuRequest', 'AdminMenuResponse', 201],
  getAllMenusWithoutPlaceIdUsingGET: [
    'GET /admin/menus',
    `xCustomerID all? id menuClass?(${menuClasses}) name? offset? pageNumber? pageSize? state?(${states})`,
    'PageOfAdminMenuResponse',
  ],
  getMenuByIdWithoutPlaceIdUsingGET: ['GET /admin/menus/{menuId}', 'xCustomerID menuId', 'AdminMenuResponse'],
  updateMenuUsingPUT: ['PUT /admin/menus/{menuId}', 'xCustomerID menuId -placeId menuRequest:AdminMenuRequest', 'AdminMenuResponse', 201],
  setMenuStatusWithoutPlaceIdUsingPUT: ['PUT /admin/menus/{menuId}/state/{state}', `xCustomerID menuId state(${states})`, 'nothing'],
  deleteMenuUsingDELETE: ['DELETE /admin/menus/{menuId}', 'xCustomerID menuId', 'nothing'],
  updateCategoriesInMenuUsingPATCH: ['PATCH /admin/menus/{menuId}/categories', 'xCustomerID menuId productCategoryIds:json', 'json', 204],
  updateProductCategoryAndProductWithRanksUsingPUT: [
    'PUT /admin/menus/{menuId}/categories',
    'xCustomerID menuId productCategories:AdminProductCategoryRequest[]',
    'AdminProductCategoryResponse[]',
    201,
  ],
  updateProductsInMenuUsingPATCH: ['PATCH /admin/menus/{menuId}/products', 'xCustomerID menuId productIds:json', 'nothing'],
  updateModifierGroupsInMenuUsingPATCH: [
    'PATCH /admin/menus/{menuId}/modifierGroups',
    'xCustomerID menuId productModifierGroupIds:json',
    'nothing',
  ],
  getMetricsUsingGET: ['GET /admin/menus/metrics', 'xCustomerID', 'MenuMetric[]'],
} as const
