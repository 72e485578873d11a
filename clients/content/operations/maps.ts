// The format of the rows is explained at `OperationRow` in clients/runtime/operations.ts.

export const mapOperations = {
  PublicGraphicalMapApi: {
    convertPositionToLatLonUsingGET1: [
      'GET /api/v1/public/venues/{venueId}/maps/{mapId}/@x={x},y={y}',
      'xCustomerID venueId mapId x y',
      'LatLonDto',
    ],
    getPositionUsingGET: [
      'GET /api/v1/public/venues/{venueId}/maps/{mapId}/@{lat},{lon}',
      'xCustomerID venueId mapId lat lon',
      'ExtendedPositionDto',
    ],
    getVenueMapUsingGET: ['GET /api/v1/public/venues/{venueId}/maps/{mapId}', 'xCustomerID venueId mapId', 'VenueMapDto'],
    getVenueMapWithVersionUsingGET: [
      'GET /api/v1/public/venues/{venueId}/maps/{mapId}/{version}',
      'xCustomerID venueId mapId version',
      'VenueMapDto',
    ],
    getVenueMapsUsingGET: ['GET /api/v1/public/venues/{venueId}/maps', 'xCustomerID venueId', 'VenueMapMetadataDto[]'],
    getWalkingPathUsingGET: [
      'GET /api/v1/public/venues/{venueId}/maps/{mapId}/path/from/{startX},{startY}/to/{destX},{destY}',
      'xCustomerID venueId mapId startX startY destX destY format?(DEFAULT|POSITION)',
      'json',
    ],
  },

  GraphicalMapApi: {
    convertPositionToLatLonUsingGET: [
      'GET /api/v1/venues/{venueId}/maps/{mapId}/@x={x},y={y}',
      'xCustomerID venueId mapId x y',
      'LatLonDto',
    ],
    createUsingPOST8: ['POST /api/v1/venues/{venueId}/maps', 'xCustomerID venueId dto:GraphicalMapDto', 'GraphicalMapDto'],
    deleteUsingDELETE2: ['DELETE /api/v1/venues/{venueId}/maps/{graphicalMapId}', 'xCustomerID venueId graphicalMapId', 'nothing'],
    getAllGraphicalMapsUsingGET: ['GET /api/v1/venues/{venueId}/maps', 'xCustomerID venueId', 'GraphicalMapDto[]'],
    getGraphicalMapForVenueMapUsingGET: [
      'GET /api/v1/venues/{venueId}/maps/venueMapId={venueMapId}',
      'xCustomerID venueId venueMapId',
      'GraphicalMapDto',
    ],
    getGraphicalMapUsingGET: [
      'GET /api/v1/venues/{venueId}/maps/{graphicalMapId}',
      'xCustomerID venueId graphicalMapId',
      'GraphicalMapDto',
    ],
    getMarkersUsingGET: ['GET /api/v1/venues/{venueId}/maps/{mapId}/markers', 'xCustomerID venueId mapId', 'json'],
    getNearestMarkersUsingGET: [
      'GET /api/v1/venues/{venueId}/maps/{mapId}/markers/nearest/{lat},{lon}',
      'xCustomerID venueId mapId lat lon',
      'json',
    ],
    setDefaultMapIdUsingPUT: ['PUT /api/v1/venues/{venueId}/maps/_defaultMapId', 'xCustomerID venueId newDefaultMapId', 'nothing'],
    updateUsingPUT3: [
      'PUT /api/v1/venues/{venueId}/maps/{graphicalMapId}',
      'xCustomerID venueId graphicalMapId dto:GraphicalMapDto',
      'GraphicalMapDto',
      201,
    ],
  },

  GeoFenceApi: {
    deleteAllUsingDELETE: ['DELETE /api/v1/geofence/all', 'xCustomerID', 'nothing'],
    deleteGeofenceByIdUsingDELETE: ['DELETE /api/v1/geofence/{geofenceId}', 'xCustomerID geofenceId', 'nothing'],
    deleteGeofencesByIdUsingDELETE: ['DELETE /api/v1/geofence', 'xCustomerID geofenceIds:json', 'nothing'],
    getGeoFenceByIdUsingGET: ['GET /api/v1/geofence/{venueId}/{geofenceId}', 'xCustomerID venueId geofenceId', 'Geofence'],
    getGeoFenceUsingGET: ['GET /api/v1/geofence/{id}', 'xCustomerID id', 'Geofence'],
    getGeoFencesForCustomerUsingGET: ['GET /api/v1/geofence/all', 'xCustomerID', 'json'],
    getGeoFencesForVenueUsingGET: ['GET /api/v1/geofence/venue/{venueId}', 'xCustomerID venueId', 'json'],
    saveAllGeofencesUsingPUT: ['PUT /api/v1/geofence/saveall', 'xCustomerID geofences:json', 'json', 201],
    saveGeofenceUsingPUT: ['PUT /api/v1/geofence', 'xCustomerID geofence:Geofence', 'Geofence', 201],
  },

  BeaconApi: {
    createUsingPOST2: ['POST /api/v2/beacons', 'xCustomerID requestDto:BeaconCreateDto', 'BeaconDto'],
    deleteBeaconUsingDELETE: ['DELETE /api/v2/beacons/{beaconId}', 'xCustomerID beaconId', 'nothing'],
    // the result type is a single beacon, despite the name
    findBeaconsUsingGET: ['GET /api/v2/beacons', 'xCustomerID name? mapId? venueId? placeId? page? perPage? sort?', 'BeaconDto'],
    getBeaconUsingGET: ['GET /api/v2/beacons/{beaconId}', 'xCustomerID beaconId', 'BeaconDto'],
    updateBeaconUsingPUT: ['PUT /api/v2/beacons/{beaconId}', 'xCustomerID beaconId dto:BeaconUpdateDto', 'BeaconDto', 201],
  },

  PublicTrackerApi: {
    getTrackerInfoUsingGET: ['GET /api/v1/public/tracker', 'xCustomerID venueId?', 'TrackerDto[]'],
  },
} as const
