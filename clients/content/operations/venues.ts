// The format of the rows is explained at `OperationRow` in clients/runtime/operations.ts.

export const venueOperations = {
  PublicVenueApi: {
    getAllVenuesForCustomerUsingGET: ['GET /api/v1/public/venues', 'xCustomerID type?', 'VenueDetailDto[]'],
    getVenueUsingGET: ['GET /api/v1/public/venues/{venueId}', 'xCustomerID venueId', 'VenueResultDto'],
    indicateInVenueUsingGET: ['GET /api/v1/public/venues/{venueId}/@{lat},{lon}', 'xCustomerID venueId lat lon', 'VenueLocationResultDto'],
  },

  VenueApi: {
    createUsingPOST13: ['POST /api/v1/venues', 'xCustomerID dto:VenueCreateDto', 'VenueDto'],
    createVenueHoursRankUsingPUT: ['PUT /api/v2/venue-hours/ranks', 'xCustomerID dto:VenueHoursRankDto', 'VenueHoursRankDto', 201],
    createVenueHoursUsingPOST: ['POST /api/v2/venue-hours', 'xCustomerID dto:VenueHoursDto', 'VenueHoursDto'],
    deleteUsingDELETE4: ['DELETE /api/v1/venues/{venueId}', 'xCustomerID venueId', 'nothing'],
    deleteVenueHoursByIdUsingDELETE: ['DELETE /api/v2/venue-hours/{id}', 'id xCustomerID', 'nothing'],
    getAllStoredObjectsUsingGET: ['GET /api/v1/venues/all', 'xCustomerID', 'Venue{}'],
    getAllVenuesUsingGET: ['GET /api/v1/venues', 'xCustomerID type?', 'VenueDto[]'],
    getAvailableVenueHoursForVenueIdUsingGET: ['GET /api/v2/venue-hours', 'xCustomerID venueId', 'VenueHoursListDto'],
    getParkHoursUsingGET: ['GET /api/v2/venues/{venueId}/venue-hours', 'xCustomerID venueId days?', 'EventDaysDto'],
    getVenueClosestToUsingGET: ['GET /api/v1/venues/closestTo/{lat}/{lon}', 'xCustomerID lat lon', 'VenueDto'],
    getVenueHoursForVenueIdUsingGET: ['GET /api/v2/venue-hours/{id}', 'xCustomerID id', 'VenueHoursDto'],
    getVenueIdForVenueGeofenceUsingGET: ['GET /api/v1/venues/forGeofence/{geofenceId}', 'xCustomerID geofenceId', 'text'],
    getVenueUsingGET1: ['GET /api/v1/venues/{venueId}', 'xCustomerID venueId', 'VenueDto'],
    getVenuesForBrandSortedByDistanceToUsingGET: [
      'GET /api/v1/venues/forBrand/{brandId}/{lat}/{lon}',
      'xCustomerID brandId lat lon',
      'VenueDto[]',
    ],
    getVenuesForBrandUsingGET: ['GET /api/v1/venues/forBrand/{brandId}', 'xCustomerID brandId', 'VenueDto[]'],
    getVenuesSortedByDistanceToUsingGET: ['GET /api/v1/venues/sort/{lat}/{lon}', 'xCustomerID lat lon', 'VenueDto[]'],
    syncMetadataUsingPOST: ['POST /api/v1/venues/{venueId}/sync-metadata', 'xCustomerID venueId overwrite?', 'json', 201],
    updateUsingPUT6: ['PUT /api/v1/venues/{venueId}', 'xCustomerID venueId dto:VenueUpdateDto', 'VenueDto', 201],
    updateVenueHoursByIdUsingPUT: ['PUT /api/v2/venue-hours/{id}', 'id xCustomerID dto:VenueHoursDto', 'VenueHoursDto', 201],
  },

  VenueMetaApi: {
    createUsingPOST14: ['POST /api/v1/venues/{venueId}/metadata', 'xCustomerID venueId dto:VenueMetaDto', 'VenueMetaDto'],
    deleteUsingDELETE5: ['DELETE /api/v1/venues/{venueId}/metadata', 'xCustomerID venueId', 'nothing'],
    getVenueLanguageUsingGET: ['GET /api/v1/venues/{venueId}/languages', 'xCustomerID venueId', 'LanguageDto[]'],
    getVenueMetaUsingGET: ['GET /api/v1/venues/{venueId}/metadata', 'xCustomerID venueId', 'VenueMetaDto'],
    updateUsingPUT7: ['PUT /api/v1/venues/{venueId}/metadata', 'xCustomerID venueId dto:VenueMetaDto', 'VenueMetaDto', 201],
  },
} as const
