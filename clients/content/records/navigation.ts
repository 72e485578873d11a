// The types of members are explained at `Kind` in clients/runtime/records.ts.

export const navigation = {
  NavigationTab: {
    createdDate: 'stamp',
    customerId: 'text',
    displayOrder: 'number',
    entityType: 'text',
    id: 'id',
    lastChanged: 'stamp',
    name: 'text',
    owner: 'Owner',
    pkey: 'id',
    version: 'number',
  },
  NavigationTabDto: { displayOrder: 'number', id: 'id', name: 'text', owner: 'OwnerDto' },
  NavigationTabListResponse: { content: 'NavigationTabDto[]', missingTranslations: 'json', placeId: 'id' },
  UpdateNavigationTabListDto: { content: 'NavigationTabDto[]' },
} as const
