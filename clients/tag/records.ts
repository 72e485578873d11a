// The types of members are explained at `Kind` in clients/runtime/records.ts.

const userTags = {
  TagValueDTO: { tagExpiration: 'datetime', tagKey: 'text!', tagValue: 'text', venueId: 'text' },
  TagWithTagMapResponseDTO: { customerId: 'text', tagMap: 'json', venueId: 'text' },
  TagMapDTO: { lastUpdate: 'datetime', tagExpiration: 'datetime', tagValue: 'text' },
  TagMapTagValueResponseDTO: { lastUpdated: 'datetime', tagExpiration: 'datetime', tagValue: 'text' },
  BulkUsersTagsRequestDTO: { userIds: 'json!' },
  BulkUsersTagsResponseDTO: { users: 'json' },
  UserIdDTO: { userIds: 'json!' },
} as const

const definitions = {
  UserTagDefinitionDTO: {
    customerId: 'text!',
    defaultDurationOfValue: 'json',
    defaultValue: 'json',
    definitionType: 'text!',
    description: 'text',
    imageUrl: 'text',
    label: 'text',
    missingTranslations: 'set',
    supportsSegmentation: 'flag!',
    tagKey: 'text!',
    title: 'text!',
    type: 'text!',
    userTagLevel: 'text!',
    values: 'UserTagDefinitionValuesDTO[]!',
    venueId: 'text!',
  },
  UserTagDefinitionValuesDTO: {
    displayOrder: 'number',
    imageUrl: 'text',
    label: 'text',
    missingTranslations: 'set',
    tagValueKey: 'text',
  },
  UpdateUserTagDefinitionRequestDTO: {
    defaultDurationOfValue: 'json',
    defaultValue: 'json',
    definitionType: 'text',
    description: 'text',
    imageUrl: 'text',
    label: 'text',
    supportsSegmentation: 'flag!',
    title: 'text!',
    type: 'text!',
    values: 'UserTagDefinitionValuesDTO[]',
  },
  PageUserTagDefinitionDTO: {
    content: 'UserTagDefinitionDTO[]',
    empty: 'flag',
    first: 'flag',
    last: 'flag',
    number: 'number',
    numberOfElements: 'number',
    pageable: 'Pageable',
    size: 'number',
    sort: 'Sort',
    totalElements: 'number',
    totalPages: 'number',
  },
  Pageable: { offset: 'number', pageNumber: 'number', pageSize: 'number', paged: 'flag', sort: 'Sort', unpaged: 'flag' },
  Sort: { empty: 'flag', sorted: 'flag', unsorted: 'flag' },
} as const

/** Questionnaires, in three groups of records: requests that create or update one, stored ones, and those with the user's answers. */
const screenFlows = {
  ScreenFlowDTO: { customerId: 'text!', flowKey: 'text!', screens: 'ScreenDTO[]!', state: 'json', venueId: 'text' },
  ScreenDTO: {
    allRequired: 'flag',
    descriptionText: 'text',
    descriptionTitle: 'text',
    label: 'text',
    screenKey: 'text',
    tags: 'ScreenTagsDTO[]',
  },
  ScreenTagsDTO: { controlType: 'text', persist: 'flag', required: 'flag', tagDefinitionKey: 'text' },

  ScreenFlowResponseDTO: { customerId: 'text', flowKey: 'text!', screens: 'ScreenResponseDTO[]!', state: 'json', venueId: 'text' },
  ScreenResponseDTO: {
    allRequired: 'flag',
    descriptionText: 'text',
    descriptionTitle: 'text',
    label: 'text!',
    missingTranslations: 'set',
    screenKey: 'text!',
    screenOrder: 'number!',
    tags: 'ScreenTagsResponseDTO[]!',
  },
  ScreenTagsResponseDTO: {
    controlType: 'text!',
    displayOrder: 'number!',
    persist: 'flag',
    required: 'flag!',
    tagDefinition: 'UserTagDefinitionDTO',
    tagDefinitionKey: 'text!',
  },

  ScreenFlowUserTagsResponseDTO: { customerId: 'text', flowKey: 'text!', screens: 'ScreenUserTagsResponseDTO[]!', venueId: 'text' },
  ScreenUserTagsResponseDTO: {
    descriptionText: 'text',
    descriptionTitle: 'text',
    label: 'text!',
    missingTranslations: 'set',
    screenKey: 'text!',
    screenOrder: 'number!',
    tags: 'ScreenTagsUserTagsResponseDTO[]!',
  },
  ScreenTagsUserTagsResponseDTO: {
    controlType: 'text!',
    displayOrder: 'number!',
    required: 'flag!',
    tagDefinition: 'UserTagDefinitionDTO',
    tagDefinitionKey: 'text!',
    userTags: 'TagMapDTO[]',
  },
} as const

const counts = {
  TagCriteriaRequestDTO: { appId: 'text', customerId: 'text!', tagCriteria: 'TagCriteriaDTO[]!', userIds: 'json', venueId: 'text' },
  TagCriteriaDTO: { tagKey: 'text!', tagOperator: ['BETWEEN', 'CIEQ', 'EQ', 'NEQ', '!'], tagValues: 'json!' },
  UserCountResponseDto: { userCount: 'number' },
  UserCountsByTagForVenueResponseDTO: { label: 'text', tagValues: 'ValueDTO[]' },
  ValueDTO: { label: 'text', tagValue: 'text', userCount: 'number' },
} as const

export const records = { ...userTags, ...definitions, ...screenFlows, ...counts }
