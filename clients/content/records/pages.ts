// The types of members are explained at `Kind` in clients/runtime/records.ts.

const figures = {
  first: 'flag',
  last: 'flag',
  number: 'number',
  numberOfElements: 'number',
  size: 'number',
  sort: 'json',
  totalElements: 'number',
  totalPages: 'number',
} as const

export const pages = {
  PageAttributeDto: { content: 'AttributeDto[]', ...figures },
  PageBeaconDto: { content: 'BeaconDto[]', ...figures },
  PageEventDtoV2: { content: 'EventDtoV2[]', ...figures },
  PagePointOfInterestDto: { content: 'PointOfInterestDto[]', ...figures },
} as const
