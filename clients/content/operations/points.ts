// The format of the rows is explained at `OperationRow` in clients/runtime/operations.ts.

const ownerAndPage = 'venueId? placeId? page? perPage? sort?'
/**
 * Shared by `findPoiUsingGET1` and `findPoiUsingGET`, so a parameter added here reaches both the
 * public and the other search. Unlike `ownerAndPage`, this needs `as const`: a template with a
 * substitution otherwise has the type `string`, and the rows that embed it would lose their
 * literal parameter names. It ends in `… userDetectEnabled? venueId? placeId? page? perPage?
 * sort?`. The four states repeat those of `lifecycle` in clients/content/records/lifecycle.ts, but
 * as text, so a change to that list does not arrive here.
 */
const filters =
  `name? state?(DRAFT|ACTIVE|INACTIVE|ARCHIVED) type? category? externalIdScope? mapId? userDetectEnabled? ${ownerAndPage}` as const

/**
 * Many operations exist twice, and only a trailing number tells them apart: `getPoiUsingGET1`
 * reads `/api/v2/public/pois/{poiId}`, `getPoiUsingGET` the same path without `public`. The v1
 * paths also need a `venueId`, where v2 finds a point by `poiId` alone. The name of a group does
 * not settle its paths: in `PublicPOITypeApi`, only `getPoiTypesForUsingGET` has a path with
 * `public`. PUT rows end in 201 except `updatePoiStatusUsingPUT2`, whose result is `nothing`;
 * among the POST rows, only `createBulkUsingPOST1` does.
 */
export const pointOperations = {
  PublicPOIApi: {
    findPoiUsingGET1: ['GET /api/v2/public/pois', `xCustomerID ${filters}`, 'PagePointOfInterestDto'],
    getAllPoiWithDetailIdUsingGET1: [
      'GET /api/v1/public/venues/{venueId}/pois/details',
      'xCustomerID venueId detailId detailValue? commerceEnabled?',
      'PublicPointOfInterestDetailsDto[]',
    ],
    getCommerceEnabledPoiUsingGET: [
      'GET /api/v1/public/venues/{venueId}/pois',
      'xCustomerID venueId map? commerceEnabled',
      'PublicPointOfInterestDetailsDto[]',
    ],
    getEntitiesAssociatedWithPoiUsingGET1: [
      'GET /api/v2/public/pois/{poiId}/associated-entities',
      'xCustomerID poiId',
      'PointOfInterestAssociatedEntityListResponse',
    ],
    getPOICurrentStatusForUsingGET: [
      'GET /api/v1/public/venues/{venueId}/pois/{poiId}/status',
      'xCustomerID venueId poiId',
      'PublicPoiCurrentStatusDto',
    ],
    getPOICurrentStatusesUsingGET: ['GET /api/v1/public/venues/{venueId}/pois/status', 'xCustomerID venueId deltaInSecs?', 'json'],
    getPOIForUsingGET: [
      'GET /api/v1/public/venues/{venueId}/pois/@{lat},{lon}',
      'xCustomerID venueId lat lon',
      'PointOfInterestSocialDetailsDto[]',
    ],
    getPOIWithSocialNearLocationUsingGET: [
      'GET /api/v1/public/venues/{venueId}/pois/social/@{lat},{lon}',
      'xCustomerID venueId lat lon',
      'PointOfInterestSocialDetailsDto[]',
    ],
    getPoiByGroupMatchesUsingGET1: [
      'GET /api/v1/public/venues/{venueId}/pois/_search/matches',
      'xCustomerID venueId prefix suffix? type?',
      'PublicPointOfInterestDetailsDto[]',
    ],
    getPoiEventsUsingGET1: ['GET /api/v2/public/pois/{poiId}/events', 'xCustomerID poiId days? limit?', 'PoiEventsDto'],
    getPoiExactUsingGET1: ['GET /api/v1/public/venues/{venueId}/pois/_search/exact', 'xCustomerID venueId group', 'json'],
    getPoiUsingGET1: ['GET /api/v2/public/pois/{poiId}', 'xCustomerID poiId', 'PointOfInterestDto'],
    getPointOfInterestUsingGET1: [
      'GET /api/v1/public/venues/{venueId}/pois/{poiId}',
      'xCustomerID venueId poiId includeAllImages? commerceEnabled?',
      'PublicPointOfInterestDetailsDto',
    ],
    searchPoiByExtensionUsingGET1: [
      'GET /api/v2/public/pois/_search/extensions',
      'xCustomerID extensionId extensionField? extensionValue?',
      'PagePointOfInterestDto',
    ],
    searchPoiByGroupsUsingGET1: [
      'GET /api/v2/public/pois/_search/groups',
      'xCustomerID groupExact? groupPrefix? groupSuffix? poiType?',
      'PagePointOfInterestDto',
    ],
  },

  PublicPOITypeApi: {
    createUsingPOST10: [
      'POST /api/v1/venues/{venueId}/poi-types',
      'xCustomerID venueId dto:PointOfInterestTypeDto',
      'PointOfInterestTypeDto',
    ],
    deleteUsingDELETE3: ['DELETE /api/v1/venues/{venueId}/poi-types/{poiTypeId}', 'xCustomerID venueId poiTypeId', 'nothing'],
    getAllPointOfInterestTypeUsingGET: ['GET /api/v1/venues/{venueId}/poi-types', 'xCustomerID venueId', 'PointOfInterestTypeDto[]'],
    getPoiTypesForUsingGET: ['GET /api/v1/public/venues/{venueId}/poi-types', 'xCustomerID venueId', 'PublicPointOfInterestTypeDto[]'],
    getPointOfInterestTypeUsingGET: [
      'GET /api/v1/venues/{venueId}/poi-types/{poiTypeId}',
      'xCustomerID venueId poiTypeId',
      'PointOfInterestTypeDto',
    ],
    updateUsingPUT5: [
      'PUT /api/v1/venues/{venueId}/poi-types/{poiTypeId}',
      'xCustomerID venueId poiTypeId dto:PointOfInterestTypeDto',
      'PointOfInterestTypeDto',
      201,
    ],
  },

  // The result type of `findPoiUsingGET` and the search operations is a single point, despite their names, although the service responds to
  // `findPoiUsingGET` with a page of points. Those of `PublicPOIApi` return pages.
  PoiApi: {
    createUsingPOST11: ['POST /api/v2/pois', 'xCustomerID requestDto:PointOfInterestCreateDto', 'PointOfInterestDto'],
    createUsingPOST12: ['POST /api/v2/poi-types', 'xCustomerID requestDto:PointOfInterestTypeCreateDto', 'PointOfInterestTypeDto'],
    deletePoiExtensionUsingDELETE: ['DELETE /api/v2/pois/{poiId}/extensions/{id}', 'xCustomerID poiId id', 'nothing'],
    deletePoiTypeUsingDELETE: ['DELETE /api/v2/poi-types/{id}', 'xCustomerID id', 'nothing'],
    deletePoiUsingDELETE: ['DELETE /api/v2/pois/{poiId}', 'xCustomerID poiId', 'nothing'],
    findPoiTypeForOwnerUsingGET: ['GET /api/v2/poi-types', 'xCustomerID venueId? placeId?', 'PointOfInterestTypeListResponse'],
    findPoiUsingGET: ['GET /api/v2/pois', `xCustomerID ${filters}`, 'PointOfInterestDto'],
    getEntitiesAssociatedWithPoiUsingGET: [
      'GET /api/v2/pois/{poiId}/associated-entities',
      'xCustomerID poiId',
      'PointOfInterestAssociatedEntityListResponse',
    ],
    getMappingUsingGET: ['GET /api/v2/poi-categories/legacy-mappings/{id}', 'xCustomerID id', 'LegacyPointOfInterestCategoryMappingDto'],
    getMappingUsingGET1: ['GET /api/v2/poi-categories/legacy-mappings', 'xCustomerID', 'LegacyPointOfInterestCategoryMappingListResponse'],
    getMappingUsingGET2: [
      'GET /api/v2/poi-attributes/legacy-mappings/{id}',
      'xCustomerID id',
      'LegacyPointOfInterestTagAttributeMappingDto',
    ],
    getMappingUsingGET3: [
      'GET /api/v2/poi-attributes/legacy-mappings',
      'xCustomerID',
      'LegacyPointOfInterestTagAttributeMappingListResponse',
    ],
    // these two have unexpected result types: mappings of types are read as mappings of attributes, and the list as a single mapping
    getMappingUsingGET4: ['GET /api/v2/poi-types/legacy-mappings/{id}', 'xCustomerID id', 'LegacyPointOfInterestTagAttributeMappingDto'],
    getMappingUsingGET5: ['GET /api/v2/poi-types/legacy-mappings', 'xCustomerID', 'LegacyPointOfInterestTagAttributeMappingDto'],
    // returns associated entities; `getPoiEventsUsingGET1` of `PublicPOIApi` returns events
    getPoiEventsUsingGET: [
      'GET /api/v2/pois/{poiId}/events',
      'xCustomerID poiId days? limit?',
      'PointOfInterestAssociatedEntityListResponse',
    ],
    getPoiTypeUsingGET: ['GET /api/v2/poi-types/{id}', 'xCustomerID id', 'PointOfInterestTypeDto'],
    getPoiUsingGET: ['GET /api/v2/pois/{poiId}', 'xCustomerID poiId', 'PointOfInterestDto'],
    saveMappingUsingPUT: [
      'PUT /api/v2/poi-categories/legacy-mappings/{id}',
      'xCustomerID id dto:LegacyPointOfInterestCategoryMappingRequestDto',
      'LegacyPointOfInterestCategoryMappingDto',
      201,
    ],
    saveMappingUsingPUT1: [
      'PUT /api/v2/poi-attributes/legacy-mappings/{id}',
      'xCustomerID id dto:LegacyPointOfInterestTagAttributeRequestDto',
      'LegacyPointOfInterestTagAttributeMappingDto',
      201,
    ],
    saveMappingUsingPUT2: [
      'PUT /api/v2/poi-types/legacy-mappings/{id}',
      'xCustomerID id dto:LegacyPointOfInterestTypeMappingRequestDto',
      'LegacyPointOfInterestTypeMappingDto',
      201,
    ],
    searchPoiByExtensionUsingGET: [
      'GET /api/v2/pois/_search/extensions',
      `xCustomerID extensionId extensionField? extensionValue? ${ownerAndPage}`,
      'PointOfInterestDto',
    ],
    searchPoiByGroupsUsingGET: [
      'GET /api/v2/pois/_search/groups',
      `xCustomerID groupExact? groupPrefix? groupSuffix? poiType? ${ownerAndPage}`,
      'PointOfInterestDto',
    ],
    updatePoiExtensionUsingPUT: [
      'PUT /api/v2/pois/{poiId}/extensions/{id}',
      'xCustomerID poiId id dto:ContentExtensionDto',
      'PointOfInterestExtensionResponse',
      201,
    ],
    updatePoiStatusUsingPUT2: [
      'PUT /api/v2/pois/{poiId}/state',
      'xCustomerID poiId stateUpdateDto:PointOfInterestStateUpdateDto',
      'nothing',
    ],
    updatePoiTypeUsingPUT: [
      'PUT /api/v2/poi-types/{id}',
      'xCustomerID id requestDto:PointOfInterestTypeUpdateDto',
      'PointOfInterestTypeDto',
      201,
    ],
    updatePoiUsingPUT: ['PUT /api/v2/pois/{poiId}', 'xCustomerID poiId poiUpdateDto:PointOfInterestUpdateDto', 'PointOfInterestDto', 201],
  },

  LegacyPointOfInterestApi: {
    addUpdateDeletePoiDetailUsingPUT: [
      'PUT /api/v1/venues/{venueId}/pois/{poiId}/details',
      'xCustomerID venueId poiId updatePoiDetailDto:UpdatePointOfInterestDetailDto',
      'PointOfInterestDto',
      201,
    ],
    archiveOrDeleteUsingDELETE: ['DELETE /api/v1/venues/{venueId}/pois/{poiId}', 'xCustomerID venueId poiId', 'nothing'],
    createBulkUsingPOST1: ['POST /api/v1/venues/{venueId}/pois/_bulk', 'xCustomerID venueId dtoList:json', 'BulkOperationResultDto', 201],
    createUsingPOST9: ['POST /api/v1/venues/{venueId}/pois', 'xCustomerID venueId poi:PointOfInterestCreateDto', 'PointOfInterestDto'],
    disableUsingPOST: ['POST /api/v1/venues/{venueId}/pois/{poiId}/_disable', 'xCustomerID venueId poiId', 'nothing'],
    getAllPoiWithDetailIdUsingGET: [
      'GET /api/v1/venues/{venueId}/pois/details',
      'xCustomerID venueId detailId detailValue?',
      'PointOfInterestDto[]',
    ],
    getAllPointOfInterestUsingGET: [
      'GET /api/v1/venues/{venueId}/pois',
      'xCustomerID venueId map? commerceEnabled?',
      'PointOfInterestDto[]',
    ],
    getPoiByGroupMatchesUsingGET: [
      'GET /api/v1/venues/{venueId}/pois/_search/matches',
      'xCustomerID venueId prefix suffix? type?',
      'PointOfInterestDto[]',
    ],
    getPoiExactUsingGET: ['GET /api/v1/venues/{venueId}/pois/_search/exact', 'xCustomerID venueId group', 'json'],
    getPointOfInterestUsingGET: ['GET /api/v1/venues/{venueId}/pois/{poiId}', 'xCustomerID venueId poiId', 'PointOfInterestDto'],
    updateUsingPUT4: [
      'PUT /api/v1/venues/{venueId}/pois/{poiId}',
      'xCustomerID venueId poiId updatedPoi:PointOfInterestUpdateDto',
      'PointOfInterestDto',
      201,
    ],
  },
} as const
