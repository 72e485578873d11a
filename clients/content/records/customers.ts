// The types of members are explained at `Kind` in clients/runtime/records.ts.

export const customers = {
  CustomerDto: {
    cdnPath: 'text',
    countryCode: 'text',
    description: 'text',
    id: 'id',
    localizationEnabled: 'flag',
    logo: 'text',
    name: 'text',
    status: 'text',
  },
  LanguageDto: { _default: 'flag=default', name: 'text', tag: 'text' },
  LocalizedContent: {
    appId: 'id',
    brandId: 'id',
    clientId: 'id',
    id: 'id',
    key: 'text',
    lastChanged: 'stamp',
    lastChangedBy: 'text',
    locale: 'text',
    parentId: 'id',
    state: 'text',
    value: 'text',
    venueId: 'text',
  },
  OrganizationDto: { id: 'id', name: 'text' },
  Owner: { id: 'id', type: ['VENUE', 'PLACE'] },
  OwnerDto: { id: 'id', type: ['VENUE', 'PLACE'] },
} as const
