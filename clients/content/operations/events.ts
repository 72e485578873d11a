// The format of the rows is explained at `OperationRow` in clients/runtime/operations.ts.

const filters = 'name? state?(DRAFT|ACTIVE|INACTIVE|ARCHIVED) category? from? to? venueId? placeId? page? perPage? sort?'
const extension = 'extensionId extensionField? extensionValue? venueId? placeId? page? perPage? sort?'

export const eventOperations = {
  EventCategoriesApi: {
    getVenueEventCategoriesUsingGET: ['GET /api/v2/venues/{venueId}/event-categories', 'xCustomerID venueId', 'EventCategoriesDto'],
  },

  PublicEventApi: {
    getEventsForDateUsingGET: ['GET /api/v1/public/venues/{venueId}/events', 'xCustomerID venueId date? range?', 'EventDto[]'],
  },

  PublicEventSchedulesApi: {
    getVenueEventsUsingGET: ['GET /api/v2/venues/{venueId}/calendars/events', 'xCustomerID venueId date? days?', 'EventsSchedulesDto'],
  },

  // Despite their names, the find and search operations have a single event as result type, and `updatePoiStatus…` changes an event.
  EventApi: {
    addScheduleExceptionUsingPOST: [
      'POST /api/v3/{eventType}-events/{eventId}/schedules/{scheduleId}/exceptions',
      'xCustomerID eventId eventType(basic|reservation) scheduleId addExceptionDto:AddScheduleExceptionCommandDto',
      'AddScheduleExceptionResultDto',
      201,
    ],
    createUsingPOST6: [
      'POST /api/v3/{eventType}-events',
      'xCustomerID eventType(basic|reservation) requestDto:EventCreateDto',
      'EventDtoV2',
    ],
    deleteEventUsingDELETE: ['DELETE /api/v3/{eventType}-events/{eventId}', 'xCustomerID eventId eventType(basic|reservation)', 'nothing'],
    findEventsUsingGET: ['GET /api/v3/{eventType}-events', `xCustomerID eventType(basic|reservation) ${filters}`, 'EventDtoV2'],
    getEventUsingGET1: ['GET /api/v3/{eventType}-events/{eventId}', 'xCustomerID eventId eventType(basic|reservation)', 'EventDtoV2'],
    patchEventUsingPATCH: [
      'PATCH /api/v3/{eventType}-events/{eventId}',
      'xCustomerID eventId eventType(basic|reservation) patch:json',
      'EventDtoV2',
      204,
    ],
    // do not pass `pageable`: it would be the body of a GET request, which `fetch` rejects
    searchEventsByExtensionUsingGET: [
      'GET /api/v3/{eventType}-events/_search/extensions',
      `xCustomerID eventType(basic|reservation) ${extension} pageable?:json`,
      'EventDtoV2',
    ],
    updateEventUsingPUT: [
      'PUT /api/v3/{eventType}-events/{eventId}',
      'xCustomerID eventId eventType(basic|reservation) eventUpdateDto:EventUpdateDto',
      'EventDtoV2',
      201,
    ],
    updatePoiStatusUsingPUT: [
      'PUT /api/v3/{eventType}-events/{eventId}/state',
      'xCustomerID eventId eventType(basic|reservation) stateUpdateDto:EventStateUpdateDto',
      'nothing',
    ],
    addScheduleExceptionUsingPOST1: [
      'POST /api/v2/events/{eventId}/schedules/{scheduleId}/exceptions',
      'xCustomerID eventId scheduleId addExceptionDto:AddScheduleExceptionCommandDto',
      'AddScheduleExceptionResultDto',
      201,
    ],
    createUsingPOST7: ['POST /api/v2/events', 'xCustomerID requestDto:EventCreateDto', 'EventDtoV2'],
    deleteEventUsingDELETE1: ['DELETE /api/v2/events/{eventId}', 'xCustomerID eventId', 'nothing'],
    findEventsUsingGET1: ['GET /api/v2/events', `xCustomerID ${filters}`, 'EventDtoV2'],
    getEventUsingGET2: ['GET /api/v2/events/{eventId}', 'xCustomerID eventId', 'EventDtoV2'],
    searchEventsByExtensionUsingGET1: ['GET /api/v2/events/_search/extensions', `xCustomerID ${extension}`, 'EventDtoV2'],
    updateEventUsingPUT1: ['PUT /api/v2/events/{eventId}', 'xCustomerID eventId eventUpdateDto:EventUpdateDto', 'EventDtoV2', 201],
    updatePoiStatusUsingPUT1: ['PUT /api/v2/events/{eventId}/state', 'xCustomerID eventId stateUpdateDto:EventStateUpdateDto', 'nothing'],
    createBulkUsingPOST: ['POST /api/v1/venues/{venueId}/events/_bulk', 'xCustomerID venueId dtoList:json', 'BulkOperationResultDto', 201],
    createUsingPOST5: ['POST /api/v1/venues/{venueId}/events', 'xCustomerID venueId dto:EventDto', 'EventDto'],
    deleteUsingDELETE1: ['DELETE /api/v1/venues/{venueId}/events/{eventId}', 'xCustomerID venueId eventId', 'nothing'],
    getAllEventsUsingGET: ['GET /api/v1/venues/{venueId}/events', 'xCustomerID venueId', 'EventDto[]'],
    getEventUsingGET: ['GET /api/v1/venues/{venueId}/events/{eventId}', 'xCustomerID venueId eventId', 'EventDto'],
    updateUsingPUT2: ['PUT /api/v1/venues/{venueId}/events/{eventId}', 'xCustomerID venueId eventId dto:EventDto', 'EventDto', 201],
  },

  FeaturedEventsApi: {
    retrieveFeaturedAndTrendingEventsUsingGET: [
      'GET /api/v2/featured-events',
      'xCustomerID venueId',
      'FeaturedAndTrendingEventsResponseDto',
    ],
    upsertFeaturedAndTrendingEventsUsingPUT: [
      'PUT /api/v2/featured-events',
      'xCustomerID venueId featuredAndTrendingEventsDto:FeaturedAndTrendingEventsDto',
      'FeaturedAndTrendingEventsDto',
    ],
  },

  CalendarApi: {
    getEventCalendarUsingGET: [
      'GET /api/v2/calendars/events/{eventId}',
      'xCustomerID eventId from to count',
      'EventCalendarContentWrapper',
    ],
    getEventCalendarUsingGET1: [
      'GET /api/v2/calendars/events',
      'xCustomerID name state(DRAFT|ACTIVE|INACTIVE|ARCHIVED) category? from to venueId? placeId?',
      'EventCalendarContentWrapper',
    ],
  },

  LegacyShowApi: {
    getShowsForDateUsingGET: ['GET /api/v1/venue/{venueId}/shows', 'xCustomerID venueId date range?', 'LegacyShowDto[]'],
  },
} as const
