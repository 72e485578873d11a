// The format of the rows is explained at `OperationRow` in clients/runtime/operations.ts.

export const menuPartOperations = {
  BundleApi: {
    createBundleUsingPOST: [
      'POST /admin/places/{placeId}/menus/{menuId}/bundles',
      'xCustomerID menuId placeId request:AdminBundleRequest',
      'AdminBundleResponse',
      201,
    ],
    deleteBundleByIdUsingDELETE: [
      'DELETE /admin/places/{placeId}/menus/{menuId}/bundles/{bundleId}',
      'xCustomerID bundleId menuId placeId',
      'nothing',
    ],
    getBundleByIdUsingGET: [
      'GET /admin/places/{placeId}/menus/{menuId}/bundles/{bundleId}',
      'xCustomerID bundleId menuId placeId',
      'AdminBundleResponse',
    ],
    getBundlesUsingGET: [
      'GET /admin/places/{placeId}/menus/{menuId}/bundles',
      'xCustomerID menuId offset? pageNumber? pageSize? placeId -state',
      'PageOfAdminBundleResponse',
    ],
    updateBundleUsingPUT: [
      'PUT /admin/places/{placeId}/menus/{menuId}/bundles',
      'xCustomerID menuId placeId request:AdminBundleRequest',
      'AdminBundleResponse',
      201,
    ],
  },

  BundleGroupsApi: {
    // no `nullOn`: unlike the other create operations of this client, this one returns the record on status 201
    createBundleGroupUsingPOST: [
      'POST /admin/places/{placeId}/menus/{menuId}/bundleGroups',
      'xCustomerID menuId placeId bundleGroup:AdminBundleGroup',
      'AdminBundleGroup',
    ],
    deleteBundleGroupUsingDELETE: [
      'DELETE /admin/places/{placeId}/menus/{menuId}/bundleGroups/{bundleGroupId}',
      'xCustomerID bundleGroupId menuId placeId',
      'nothing',
    ],
    getBundleGroupUsingGET: [
      'GET /admin/places/{placeId}/menus/{menuId}/bundleGroups/{bundleGroupId}',
      'xCustomerID bundleGroupId menuId placeId',
      'AdminBundleGroup',
    ],
    getBundleGroupsUsingGET: [
      'GET /admin/places/{placeId}/menus/{menuId}/bundleGroups',
      'xCustomerID menuId offset? pageNumber? pageSize? placeId state?',
      'PageOfAdminBundleGroup',
    ],
    updateBundleGroupUsingPUT: [
      'PUT /admin/places/{placeId}/menus/{menuId}/bundleGroups/{bundleGroupId}',
      'xCustomerID bundleGroupId menuId placeId bundleGroup:AdminBundleGroup',
      'AdminBundleGroup',
      201,
    ],
  },

  ModifierGroupApi: {
    // the operations that create or update a modifier group in the menu of a place send no body
    createMenuModifierGroupUsingPOST: [
      'POST /admin/places/{placeId}/menus/{menuId}/modifierGroups',
      'xCustomerID menuId placeId',
      'AdminModifierGroupResponse',
      201,
    ],
    deleteMenuModifierGroupUsingDELETE: [
      'DELETE /admin/places/{placeId}/menus/{menuId}/modifierGroups/{modifierGroupId}',
      'xCustomerID menuId modifierGroupId placeId',
      'nothing',
    ],
    getMenuModifierGroupUsingGET: [
      'GET /admin/places/{placeId}/menus/{menuId}/modifierGroups/{modifierGroupId}',
      'xCustomerID menuId +modifierGroupId placeId',
      'AdminModifierGroupResponse',
    ],
    getMenuModifierGroupsUsingGET: [
      'GET /admin/places/{placeId}/menus/{menuId}/modifierGroups',
      'xCustomerID all? id menuId name? offset? pageNumber? pageSize? placeId',
      'PageOfAdminModifierGroupResponse',
    ],
    migrateModifierGroupsUsingPOST: [
      'POST /admin/places/{placeId}/menus/{menuId}/modifierGroups/migration',
      'xCustomerID menuId placeId',
      'nothing',
    ],
    updateMenuModifierGroupUsingPUT: [
      'PUT /admin/places/{placeId}/menus/{menuId}/modifierGroups/{modifierGroupId}',
      'xCustomerID menuId modifierGroupId placeId',
      'AdminModifierGroupResponse',
      201,
    ],
    createMenuModifierGroupWithoutPlaceIdUsingPOST: [
      'POST /admin/menus/{menuId}/modifierGroups',
      'xCustomerID menuId modifierGroupRequest:AdminModifierGroupRequest',
      'AdminModifierGroupResponse',
      201,
    ],
    deleteMenuModifierGroupWithoutPlaceIdUsingDELETE: [
      'DELETE /admin/menus/{menuId}/modifierGroups/{modifierGroupId}',
      'xCustomerID menuId +modifierGroupId',
      'nothing',
    ],
    getMenuModifierGroupWithoutPlaceIdUsingGET: [
      'GET /admin/menus/{menuId}/modifierGroups/{modifierGroupId}',
      'xCustomerID menuId +modifierGroupId',
      'AdminModifierGroupResponse',
    ],
    getMenuModifierGroupsWithoutPlaceIdUsingGET: [
      'GET /admin/menus/{menuId}/modifierGroups',
      'xCustomerID all menuId name offset? pageNumber? pageSize?',
      'PageOfAdminModifierGroupResponse',
    ],
    migrateModifierGroupsWithoutPlaceIdUsingPOST: [
      'POST /admin/menus/{menuId}/modifierGroups/migration',
      'xCustomerID menuId modifierGroupId',
      'nothing',
    ],
    updateMenuModifierGroupWithoutPlaceIdUsingPUT: [
      'PUT /admin/menus/{menuId}/modifierGroups/{modifierGroupId}',
      'xCustomerID menuId +modifierGroupId modifierGroupRequest:AdminModifierGroupRequest',
      'AdminModifierGroupResponse',
      201,
    ],
  },
} as const
