// The format of the rows is explained at `OperationRow` in clients/runtime/operations.ts.

export const informationOperations = {
  APPMODULEApi: {
    createUsingPOST1: ['POST /api/v2/appmodules', 'xCustomerID requestDto:AppModuleCreateDto', 'AppModuleDetailDto'],
    // deletes an app module, despite its name
    deleteCategoryUsingDELETE: ['DELETE /api/v2/appmodules/{id}', 'xCustomerID venueId id', 'nothing'],
    getAdminAppModuleUsingGET: ['GET /api/v2/appmodules/{id}/detail', 'xCustomerID venueId id', 'AppModuleDetailDto'],
    getAppModuleUsingGET: ['GET /api/v2/appmodules/{id}', 'xCustomerID venueId id', 'ModuleDto[]'],
    getAppModuleUsingGET1: ['GET /api/v2/appmodules', 'xCustomerID venueId', 'ModuleDto[]'],
    updateAppModuleUsingPUT: ['PUT /api/v2/appmodules/{id}', 'xCustomerID id requestDto:AppModuleUpdateDto', 'AppModuleDetailDto', 201],
  },

  PublicInfoPageApi: {
    getPublicInfoPagesCategoriesUsingGET: [
      'GET /api/v1/public/venues/{venueId}/info-pages',
      'xCustomerID venueId',
      'InfoCategoryWithPagesDto[]',
    ],
  },

  InfoPageApi: {
    createInfoCategoryUsingPOST: [
      'POST /api/v1/venues/{venueId}/info-pages/categories',
      'xCustomerID venueId dto:InfoCategoryDto',
      'InfoCategoryDto',
    ],
    createInfoPageUsingPOST: ['POST /api/v1/venues/{venueId}/info-pages', 'xCustomerID venueId dto:InfoPageDto', 'InfoPageDto'],
    deleteInfoCategoryUsingDELETE: ['DELETE /api/v1/venues/{venueId}/info-pages/categories/{id}', 'xCustomerID venueId id', 'nothing'],
    deleteInfoPageUsingDELETE: ['DELETE /api/v1/venues/{venueId}/info-pages/{id}', 'xCustomerID venueId id', 'nothing'],
    getAllInfoCategoriesUsingGET: ['GET /api/v1/venues/{venueId}/info-pages/categories', 'xCustomerID venueId', 'InfoCategoryDto[]'],
    getAllInfoPagesUsingGET: ['GET /api/v1/venues/{venueId}/info-pages', 'xCustomerID venueId', 'InfoPageDto[]'],
    getInfoPageUsingGET: ['GET /api/v1/venues/{venueId}/info-pages/{id}', 'xCustomerID venueId id', 'InfoPageDto'],
    updateInfoCategoryUsingPUT: [
      'PUT /api/v1/venues/{venueId}/info-pages/categories/{id}',
      'xCustomerID venueId id dto:InfoCategoryDto',
      'InfoCategoryDto',
      201,
    ],
    updateInfoPageUsingPUT: ['PUT /api/v1/venues/{venueId}/info-pages/{id}', 'xCustomerID venueId id dto:InfoPageDto', 'InfoPageDto', 201],
  },

  LocalizationApi: {
    createUsingPUT: ['PUT /api/v2/localization/{entity}/{id}', 'xCustomerID venueId id entity languages:json', 'LocalizedContent[]', 201],
    getLocalizationsUsingGET: ['GET /api/v2/localization/{entity}/{id}', 'xCustomerID id entity venueId', 'JsonNode{}'],
  },
} as const
