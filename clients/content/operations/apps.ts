// The format of the rows is explained at `OperationRow` in clients/runtime/operations.ts.

export const appOperations = {
  AppConfigApi: {
    batchDeleteUsingDELETE: ['DELETE /api/v1/app-configs/batch', 'xCustomerID ids:json', 'BulkOperationResponse', 204],
    batchUpsertUsingPUT: ['PUT /api/v1/app-configs/batch', 'xCustomerID appConfigDtos:AppConfigDto[]', 'BulkOperationResponse', 201],
    createUsingPOST: ['POST /api/v1/app-configs', 'xCustomerID request:AppConfigCreateRequestDto', 'AppConfigItemDto'],
    getAppConfigDtoUsingGET: ['GET /api/v1/app-configs/fetch/{id}', 'xCustomerID id', 'AppConfig'],
    getAppConfigItemPlatformUsingGET: [
      'GET /api/v1/app-configs/{appId}/platforms/{platformId}',
      'xCustomerID appId platformId',
      'MobileAppPlatformConfigDto',
    ],
    getAppConfigItemUsingGET: ['GET /api/v1/app-configs/{appId}', 'xCustomerID appId', 'AppConfigItemDto'],
    getAppConfigUsingGET: ['GET /api/v1/app-configs', 'xCustomerID', 'AppConfigItemDto[]'],
    updateUsingPUT: ['PUT /api/v1/app-configs/{appId}', 'xCustomerID appId dto:AppConfigItemUpdateDto', 'AppConfigItemDto', 201],
  },

  ThemeScheduleApi: {
    createThemeUsingPOST: ['POST /api/v2/private/apps/{appId}/themes', 'xCustomerID appId request:ThemeScheduleRequest', 'ThemeDTO'],
    createVenueThemeUsingPOST: [
      'POST /api/v2/private/apps/{appId}/venue/{venueId}/theme-schedules',
      'xCustomerID appId venueId request:ThemeScheduleRequest',
      'ThemeDTO',
    ],
    deleteVenueThemeUsingDELETE: ['DELETE /api/v2/private/apps/{appId}/themes/{themeId}', 'xCustomerID appId themeId', 'ThemeDTO', 204],
    getThemeSchedulesByVenueUsingGET: [
      'GET /api/v2/public/apps/{appId}/venue/{venueId}/theme-schedules',
      'xCustomerID appId venueId days?',
      'ThemeScheduleDTO',
    ],
    getThemeSchedulesUsingGET: ['GET /api/v2/public/apps/{appId}/theme-schedules', 'xCustomerID appId days?', 'ThemeScheduleDTO'],
    getVenueThemeByContentfulIdUsingGET: [
      'GET /api/v2/private/apps/{appId}/themes/byContentfulId/{contentfulId}',
      'xCustomerID appId contentfulId',
      'ThemeDTO',
    ],
    updateThemeUsingPUT: [
      'PUT /api/v2/private/apps/{appId}/themes/{themeId}',
      'xCustomerID appId themeId request:ThemeScheduleRequest',
      'ThemeDTO',
      201,
    ],
    updateVenueThemeUsingPUT: [
      'PUT /api/v2/private/apps/{appId}/venue/{venueId}/theme-schedules/{themeId}',
      'xCustomerID appId venueId themeId request:ThemeScheduleRequest',
      'ThemeDTO',
      201,
    ],
  },

  // Each operation exists under two names, which send the same request.
  NavigationTabApi: {
    findNavigationTabsForOwnerUsingGET: ['GET /api/v2/navigationtabs', 'xCustomerID venueId? placeId?', 'NavigationTabListResponse'],
    findNavigationTabsForOwnerUsingGET_1: ['GET /api/v2/navigationtabs', 'xCustomerID venueId? placeId?', 'NavigationTabListResponse'],
    getNavigationTabUsingGET: ['GET /api/v2/navigationtabs/{id}', 'xCustomerID id', 'NavigationTabDto'],
    getNavigationTabUsingGET_2: ['GET /api/v2/navigationtabs/{id}', 'xCustomerID id', 'NavigationTabDto'],
    updateNavigationTabListUsingPUT: [
      'PUT /api/v2/navigationtabs',
      'xCustomerID requestDto:UpdateNavigationTabListDto',
      'NavigationTabListResponse',
      201,
    ],
    updateNavigationTabListUsingPUT_3: [
      'PUT /api/v2/navigationtabs',
      'xCustomerID requestDto:UpdateNavigationTabListDto',
      'NavigationTabListResponse',
      201,
    ],
  },
} as const
