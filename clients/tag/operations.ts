// The format of the rows is explained at `OperationRow` in clients/runtime/operations.ts.

/** Query parameters that repeat the caller's authentication. */
const principal = 'authenticated? authorities0Authority?=authorities[0].authority credentials? details? principal?'
const language = 'acceptLanguage?@Accept-Language'
const defaults = 'includeDefaultTagValues?'

const userTags = {
  UserTagsManagementApi: {
    getUserTagsByUuidAcrossAllVenues: [
      'GET /v1/tags/users/uuid:{uuid}/tags',
      `uuid ${defaults} ${principal}`,
      'TagWithTagMapResponseDTO[]',
    ],
    getUserTagsByUuidCustomerId: [
      'GET /v1/tags/users/uuid:{uuid}/customers/{customerId}/tags',
      `customerId uuid ${defaults}`,
      'TagWithTagMapResponseDTO[]',
    ],
    getUserTagsByUuidCustomerId1: [
      'GET /v1/tags/users/uuid:{uuid}/customers/tags',
      `uuid ${defaults} ${principal}`,
      'TagWithTagMapResponseDTO[]',
    ],
    getUserTagsByUuidCustomerIdVenueId: [
      'GET /v1/tags/users/uuid:{uuid}/customers/{customerId}/venues/{venueId}/tags',
      `customerId uuid venueId ${defaults} tagKeys?`,
      'TagWithTagMapResponseDTO[]',
    ],
    getUserTagsByUuidCustomerIdVenueId1: [
      'GET /v1/tags/users/uuid:{uuid}/venues/{venueId}/tags',
      `uuid venueId ${defaults} tagKeys? ${principal}`,
      'TagWithTagMapResponseDTO[]',
    ],
    getUsersTagsSupportingSegmentationByCustomerIdVenueId: [
      'POST /v1/tags/users/query/venues/{venueId}/tags',
      `venueId users:BulkUsersTagsRequestDTO ${principal}`,
      'BulkUsersTagsResponseDTO',
      201,
    ],
    getUsersWithTagCriteria1: ['POST /v1/tags/users', `tagCriteriaRequestDTO:TagCriteriaRequestDTO ${defaults}`, 'UserIdDTO', 201],
    mergeUserTags: [
      'POST /v1/tags/users/master/{masterUserId}/secondary/{secondaryUserId}',
      'masterUserId secondaryUserId',
      'TagWithTagMapResponseDTO[]',
      201,
    ],
    setTagsToUser: [
      'POST /v1/tags/users/uuid:{uuid}/tags',
      `uuid tagValueDTOs:TagValueDTO[];charset=UTF-8 appID?@appID addMultiSelectValue? ${principal}`,
      'nothing',
    ],
    setUserTagsForCurrentUser: [
      'POST /v1/tags/users/me/tags',
      `tagValueDTOs:TagValueDTO[] appID?@appID Authorization?@Authorization addMultiSelectValue? ${principal}`,
      'nothing',
    ],
  },

  UserTagsCountApi: {
    aggregateUserCountByTagUsingPOST: ['POST /v1/tags/users/count/aggregate/by-tag/venues/{venueId}', `venueId ${principal}`, 'nothing'],
    aggregateUserCountByTagUsingPOST1: ['POST /v1/tags/users/count/aggregate/by-tag', principal, 'nothing'],
    getCountForSegmentableTag: [
      'GET /v1/tags/users/count/estimate/venues/{venue}/keys/{tagKey}',
      `tagKey venue ${principal}`,
      'UserCountsByTagForVenueResponseDTO',
    ],
    getUserCountEstimationWithTagCriteria: [
      'POST /v1/tags/users/count/estimate',
      `tagCriteriaRequestDTO:TagCriteriaRequestDTO ${defaults}`,
      'UserCountResponseDto',
      201,
    ],
    getUsersWithTagCriteria: [
      'POST /v1/tags/users/count',
      `tagCriteriaRequestDTO:TagCriteriaRequestDTO ${defaults}`,
      'UserCountResponseDto',
      201,
    ],
    recordActualVsEstimateTagCount: [
      'POST /v1/tags/users/count/record/actual-vs-estimate',
      `tagCriteriaRequestDTO:TagCriteriaRequestDTO;charset=UTF-8 experienceId? ${defaults}`,
      'nothing',
    ],
  },

  ScheduleJobControllerApi: {
    aggregateUserCountByTagPerCustomerUsingPOST: ['POST /v1/tags/schedule/job/countByTag/count/{customerId}', 'customerId', 'text', 201],
    userTagCountByTagUsingPOST: ['POST /v1/tags/schedule/job/countByTag/count', '', 'text', 201],
    userTagCountCleanupUsingPOST: ['POST /v1/tags/schedule/job/countByTag/cleanup', '', 'text', 201],
    userTagDeletionUsingPOST: ['POST /v1/tags/schedule/job/userTag/deletion', '', 'text', 201],
  },
} as const

/** Most operations come in pairs: one has the customer in its path, the other takes the customer from the caller's authentication. */
const screenFlows = {
  ScreenDefinitionsManagementApi: {
    createScreenFlows: ['POST /v1/screen-flows', `body:ScreenFlowDTO ${language}`, 'nothing'],
    deleteFlowForCustomerAndVenue: [
      'DELETE /v1/screen-flows/customers/{customerId}/venues/{venueId}/flows/{flowKey}',
      'customerId flowKey venueId',
      'nothing',
    ],
    deleteFlowForCustomerAndVenue1: ['DELETE /v1/screen-flows/venues/{venueId}/flows/{flowKey}', `flowKey venueId ${principal}`, 'nothing'],
    deleteScreenByCustomer: ['DELETE /v1/screen-flows/customers/{customerId}/flows/{flowKey}', 'customerId flowKey', 'nothing'],
    deleteScreenByCustomer1: ['DELETE /v1/screen-flows/flows/{flowKey}', `flowKey ${principal}`, 'nothing'],
    getScreenFlowDefinitionUserTagsAtCustomerLevel: [
      'GET /v1/screen-flows/flows/{flowKey}/users/me',
      `flowKey includeTagDefinitions? ${principal} ${language}`,
      'ScreenFlowUserTagsResponseDTO',
    ],
    getScreenFlowDefinitionUserTagsAtCustomerLevel1: [
      'GET /v1/screen-flows/customers/{customerId}/flows/{flowKey}/users/me',
      `customerId flowKey includeTagDefinitions? ${principal} ${language}`,
      'ScreenFlowUserTagsResponseDTO',
    ],
    getScreenFlowsAtCustomerLevel: [
      'GET /v1/screen-flows/customers/{customerId}/flows/{flowKey}',
      `customerId flowKey includeTagDefinitions? ${language}`,
      'ScreenFlowResponseDTO',
    ],
    getScreenFlowsAtCustomerLevel1: [
      'GET /v1/screen-flows/flows/{flowKey}',
      `flowKey includeTagDefinitions? ${principal} ${language}`,
      'ScreenFlowResponseDTO',
    ],
    getScreenFlowsAtVenueLevel: [
      'GET /v1/screen-flows/customers/{customerId}/venues/{venueId}/flows/{flowKey}',
      `customerId flowKey venueId includeTagDefinitions? searchHierarchy? ${language}`,
      'ScreenFlowResponseDTO',
    ],
    getScreenFlowsAtVenueLevel1: [
      'GET /v1/screen-flows/venues/{venueId}/flows/{flowKey}',
      `flowKey venueId includeTagDefinitions? searchHierarchy? ${principal} ${language}`,
      'ScreenFlowResponseDTO',
    ],
    updateFlowForCustomer: [
      'PUT /v1/screen-flows/customers/{customerId}/flows/{flowKey}',
      `customerId flowKey body:ScreenFlowDTO ${language}`,
      'nothing',
    ],
    updateFlowForCustomer1: ['PUT /v1/screen-flows/flows/{flowKey}', `flowKey body:ScreenFlowDTO ${principal} ${language}`, 'nothing'],
    updateFlowForCustomerAndVenue: [
      'PUT /v1/screen-flows/customers/{customerId}/venues/{venueId}/flows/{flowKey}',
      `customerId flowKey venueId body:ScreenFlowDTO ${language}`,
      'nothing',
    ],
    updateFlowForCustomerAndVenue1: [
      'PUT /v1/screen-flows/venues/{venueId}/flows/{flowKey}',
      `flowKey venueId body:ScreenFlowDTO ${principal} ${language}`,
      'nothing',
    ],
    v1ScreenFlowsCustomersCustomerIdVenuesVenueIdFlowsFlowKeyUsersMeGet: [
      'GET /v1/screen-flows/venues/{venueId}/flows/{flowKey}/users/me',
      `flowKey venueId includeTagDefinitions? inheritFromHierarchy? searchHierarchy? ${principal} ${language}`,
      'ScreenFlowUserTagsResponseDTO',
    ],
    v1ScreenFlowsCustomersCustomerIdVenuesVenueIdFlowsFlowKeyUsersMeGet1: [
      'GET /v1/screen-flows/customers/{customerId}/venues/{venueId}/flows/{flowKey}/users/me',
      `customerId flowKey venueId includeTagDefinitions? inheritFromHierarchy? searchHierarchy? ${principal} ${language}`,
      'ScreenFlowUserTagsResponseDTO',
    ],
  },
} as const

/** The result type of all operations that read is a single definition, even if their path names no `tagKey`. */
const definitions = {
  TagDefinitionsManagementApi: {
    createUserTagDefinition: ['POST /v1/tags/definitions', `tagDefinitionDTOs:UserTagDefinitionDTO[] ${language}`, 'nothing'],
    deleteUserTagDefinition: ['DELETE /v1/tags/definitions/customers/{customerId}/tag-keys/{tagKey}', 'customerId tagKey', 'nothing'],
    deleteUserTagDefinition1: ['DELETE /v1/tags/definitions/tag-keys/{tagKey}', `tagKey ${principal}`, 'nothing'],
    deleteUserTagDefinitionByCustomerIdAndVenueIdAndTagKey: [
      'DELETE /v1/tags/definitions/customers/{customerId}/venues/{venueId}/tag-keys/{tagKey}',
      'customerId tagKey venueId',
      'nothing',
    ],
    deleteUserTagDefinitionByCustomerIdAndVenueIdAndTagKey1: [
      'DELETE /v1/tags/definitions/venues/{venueId}/tag-keys/{tagKey}',
      `tagKey venueId ${principal}`,
      'nothing',
    ],
    getUserTagDefinition: [
      'GET /v1/tags/definitions/customers/{customerId}/venues/{venueId}/tag-keys/{tagKey}',
      `customerId tagKey venueId ${language}`,
      'UserTagDefinitionDTO',
    ],
    getUserTagDefinition1: [
      'GET /v1/tags/definitions/venues/{venueId}/tag-keys/{tagKey}',
      `tagKey venueId ${principal} ${language}`,
      'UserTagDefinitionDTO',
    ],
    getUserTagDefinition2: [
      'GET /v1/tags/definitions/customers/{customerId}/venues/{venueId}',
      `customerId venueId supportsSegmentation? ${language}`,
      'UserTagDefinitionDTO',
    ],
    getUserTagDefinition3: [
      'GET /v1/tags/definitions/venues/{venueId}',
      `venueId supportsSegmentation? ${principal} ${language}`,
      'UserTagDefinitionDTO',
    ],
    getUserTagDefinitionByCustomerId: [
      'GET /v1/tags/definitions/customers/{customerId}',
      `customerId supportsSegmentation? ${language}`,
      'UserTagDefinitionDTO',
    ],
    getUserTagDefinitionByCustomerId1: [
      'GET /v1/tags/definitions',
      `supportsSegmentation? ${principal} ${language}`,
      'UserTagDefinitionDTO',
    ],
    getUserTagDefinitionByCustomerIdAndTagKey: [
      'GET /v1/tags/definitions/customers/{customerId}/tag-keys/{tagKey}',
      `customerId tagKey ${language}`,
      'UserTagDefinitionDTO',
    ],
    getUserTagDefinitionByCustomerIdAndTagKey1: [
      'GET /v1/tags/definitions/tag-keys/{tagKey}',
      `tagKey ${principal} ${language}`,
      'UserTagDefinitionDTO',
    ],
    // the only operation that mixes the parameters of `principal` with those for paging
    getUserTagDefinitions: [
      'GET /v2/tags/definitions',
      `definitionType? filter? page? perPage? venueId authenticated? authorities0Authority?=authorities[0].authority credentials? details? offset? pageNumber? pageSize? paged? principal? sortSorted?=sort.sorted sortUnsorted?=sort.unsorted unpaged? ${language} xCustomerID?`,
      'UserTagDefinitionDTO',
    ],
    updateUserTagDefinitionForCustomer: [
      'PUT /v1/tags/definitions/customers/{customerId}/tag-keys/{tagKey}',
      `customerId tagKey body:UpdateUserTagDefinitionRequestDTO ${language}`,
      'nothing',
    ],
    updateUserTagDefinitionForCustomer1: [
      'PUT /v1/tags/definitions/tag-keys/{tagKey}',
      `tagKey body:UpdateUserTagDefinitionRequestDTO ${principal} ${language}`,
      'nothing',
    ],
    updateUserTagDefinitionForVenue: [
      'PUT /v1/tags/definitions/customers/{customerId}/venues/{venueId}/tag-keys/{tagKey}',
      `customerId tagKey venueId body:UpdateUserTagDefinitionRequestDTO ${language}`,
      'nothing',
    ],
    updateUserTagDefinitionForVenue1: [
      'PUT /v1/tags/definitions/venues/{venueId}/tag-keys/{tagKey}',
      `tagKey venueId body:UpdateUserTagDefinitionRequestDTO ${principal} ${language}`,
      'nothing',
    ],
  },
} as const

export const operations = { ...userTags, ...screenFlows, ...definitions }
