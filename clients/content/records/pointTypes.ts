// The types of members are explained at `Kind` in clients/runtime/records.ts.

const pointType = {
  activeMessageIcon: 'json',
  errorIcon: 'json',
  icon: 'json',
  iconImages: 'Image[]',
  iconType: ['ROUND', 'TEARDROP'],
  id: 'id',
  implementation: 'json',
  label: 'text',
  lastChanged: 'stamp',
  warningIcon: 'json',
} as const

/**
 * In `PointOfInterestTypeDto` the order matters: `iconImages` has to follow the spread to replace
 * `Image[]` with `ImageDto[]`; placed before it, `Image[]` would win.
 * `PublicPointOfInterestTypeDto` lists its four members itself instead of spreading `pointType`,
 * so a member added to `pointType` does not show up there, and a new `iconType` has to be entered
 * in both lists. The `mappings` of the legacy records are plain `json`, so nothing here describes
 * their content.
 */
export const pointTypes = {
  PointOfInterestType: pointType,
  PointOfInterestTypeCreateDto: { name: 'text', owner: 'OwnerDto' },
  PointOfInterestTypeDto: { ...pointType, iconImages: 'ImageDto[]' },
  PointOfInterestTypeListResponse: { content: 'PointOfInterestTypeDto[]' },
  PointOfInterestTypeUpdateDto: { name: 'text' },
  PublicPointOfInterestTypeDto: { iconImages: 'ImageDto[]', iconType: ['ROUND', 'TEARDROP'], id: 'id', label: 'text' },
  LegacyPointOfInterestCategoryMappingDto: { id: 'id', mappings: 'json' },
  LegacyPointOfInterestCategoryMappingListResponse: { content: 'LegacyPointOfInterestCategoryMappingDto[]' },
  LegacyPointOfInterestCategoryMappingRequestDto: { mappings: 'json' },
  LegacyPointOfInterestTagAttributeMappingDto: { id: 'id', mappings: 'json' },
  LegacyPointOfInterestTagAttributeMappingListResponse: { content: 'LegacyPointOfInterestTagAttributeMappingDto[]' },
  LegacyPointOfInterestTagAttributeRequestDto: { mappings: 'json' },
  LegacyPointOfInterestTypeMappingDto: { id: 'id', mappings: 'json' },
  LegacyPointOfInterestTypeMappingListResponse: { content: 'LegacyPointOfInterestTypeMappingDto[]' },
  LegacyPointOfInterestTypeMappingRequestDto: { mappings: 'json' },
} as const
