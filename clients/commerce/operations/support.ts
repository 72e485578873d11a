// The format of the rows is explained at `OperationRow` in clients/runtime/operations.ts.

export const supportOperations = {
  FeedbackApi: {
    submitFeedbackUsingPOST: ['POST /feedback', 'xCustomerID request:FeedbackRequest', 'nothing'],
  },

  LocalizationApi: {
    createUsingPUT: ['PUT /localization/{entity}/{id}', 'xCustomerID entity id venueId languages:json', 'LocalizedContent[]', 201],
    getLocalizationsUsingGET: ['GET /localization/{entity}/{id}', 'xCustomerID entity id venueId', 'json'],
  },

  CacheApi: {
    deleteMenusCacheUsingDELETE: ['DELETE /cache/menus', 'xCustomerID', 'nothing'],
    deletePlacesCacheUsingDELETE: ['DELETE /cache/places', 'xCustomerID', 'nothing'],
  },

  DeveloperSupportApi: {
    migrateVelmoraSeasonPassesUsingPOST: [
      'POST /admin/discountTypes/migrate/velmoraPasses',
      'xCustomerID newSeason oldSeason overrideExisting?',
      'json',
      201,
    ],
    refreshUsingPOST: ['POST /rest/scheduler/execute/refresh/windows', 'xCustomerID ids?:json', 'nothing'],
    taskExecutionUsingPOST: ['POST /rest/scheduler/execute/{taskId}', 'taskId data:json', 'nothing'],
  },
} as const
