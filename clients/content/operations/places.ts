// The format of the rows is explained at `OperationRow` in clients/runtime/operations.ts.

const resolutions = 'MDPI|HDPI|XHDPI|XXHDPI|XXXHDPI|ALL'
/**
 * Optional query parameters of `getPlacesUsingGET`, kept apart from its row to keep that readable.
 * Two of them have a dotted name after the `=`, such as `organization.id` for `organizationId`,
 * because a dotted name could not be written as a plain property. A `const` that holds a plain
 * string already has that string as its type, so the row that embeds it stays a literal without
 * `as const` here.
 */
const filters = 'featuresCommerceEnabled?=features.commerceEnabled organizationId?=organization.id name? venueId?'

/**
 * Within each row, a placeholder of the path such as `{placeId}` appears again under the same name
 * in the parameter list, so the two have to be renamed together. The row of `getPlacesUsingGET`
 * expands to `xCustomerID featuresCommerceEnabled?=features.commerceEnabled
 * organizationId?=organization.id name? venueId? embed? …`. The fourth element does not follow
 * from the method: both `_bulk` rows and the two other PUT rows have it, the single creations do
 * not. `createPlacesUsingPOST` is the one row without `xCustomerID`.
 */
export const placeOperations = {
  PublicPlaceApi: {
    getPlaceNearCityStateOrZipUsingGET: [
      'GET /api/v1/public/places/search/{cityStateZip}',
      `xCustomerID cityStateZip radius? imageResolution?(${resolutions}) page? perPage?`,
      'PublicPlaceResponseDto[]',
    ],
    getPlaceNearLatLonUsingGET: [
      'GET /api/v1/public/places/@{lat},{lon}',
      `xCustomerID lat lon radius? imageResolution?(${resolutions}) page? perPage?`,
      'PublicPlaceResponseDto[]',
    ],
    getPlaceUsingGET1: [
      'GET /api/v1/public/places/{placeId}',
      `xCustomerID placeId imageResolution?(${resolutions}) embed?`,
      'PublicPlaceResponseDto',
    ],
  },

  PlaceApi: {
    bulkCreatePlaceUsingPOST: ['POST /api/v1/places/_bulk', 'xCustomerID placeDtoList:PlaceDto[]', 'BulkOperationResultDto', 201],
    bulkUpdatePlaceUsingPUT: ['PUT /api/v1/places/_bulk', 'xCustomerID placeDtoList:PlaceDto[] upsert?', 'BulkOperationResultDto', 201],
    createPlaceUsingPOST: ['POST /api/v1/places', 'xCustomerID placeDto:PlaceDto', 'PlaceDto'],
    deletePlaceUsingDELETE: ['DELETE /api/v1/places/{placeId}', 'xCustomerID placeId', 'nothing'],
    getPlaceUsingGET: ['GET /api/v1/places/{placeId}', `xCustomerID placeId imageResolution?(${resolutions}) embed?`, 'PlaceDto'],
    // do not pass `pageable`: it would be the body of a GET request, which `fetch` rejects
    getPlacesUsingGET: [
      'GET /api/v1/places',
      `xCustomerID ${filters} embed? imageResolution?(${resolutions}) pageable?:json`,
      'PlaceDto[]',
    ],
    updatePlaceUsingPUT: ['PUT /api/v1/places/{placeId}', 'xCustomerID placeId placeDto:PlaceDto', 'PlaceDto', 201],
  },

  OrganizationApi: {
    createOrganizationUsingPOST: ['POST /api/v1/organizations', 'xCustomerID organizationDto:OrganizationDto', 'OrganizationDto'],
    getAllOrganizationsUsingGET: ['GET /api/v1/organizations', 'xCustomerID page? perPage?', 'OrganizationDto[]'],
    getOrganizationUsingGET: ['GET /api/v1/organizations/{organizationId}', 'xCustomerID organizationId', 'OrganizationDto'],
    updateOrganizationUsingPUT: [
      'PUT /api/v1/organizations/{organizationId}',
      'xCustomerID organizationId organizationDto:OrganizationDto',
      'OrganizationDto',
      201,
    ],
  },

  QuorlanIngestorApi: {
    createPlacesUsingPOST: ['POST /api/v1/experimental/quorlan/places', 'data:json', 'nothing'],
  },
} as const
