// The types of members are explained at `Kind` in clients/runtime/records.ts.

const paging = {
  first: 'flag',
  last: 'flag',
  number: 'number',
  numberOfElements: 'number',
  size: 'number',
  sort: 'json',
  totalElements: 'number',
  totalPages: 'number',
} as const

/**
 * `paging` is spread last, so a member called `content` in it would replace the typed list. Each
 * record differs from the others only in the element type of that list.
 */
export const pages = {
  PageAttributeDto: { content: 'AttributeDto[]', ...paging },
  PageBeaconDto: { content: 'BeaconDto[]', ...paging },
  PageEventDtoV2: { content: 'EventDtoV2[]', ...paging },
  PagePointOfInterestDto: { content: 'PointOfInterestDto[]', ...paging },
} as const
