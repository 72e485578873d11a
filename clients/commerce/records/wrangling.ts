// The types of members are explained at `Kind` in clients/runtime/records.ts.

export const wrangling = {
  WrangleBundlesRequest: {
    bundledProductAmendments: 'BundledProductAmendment{}',
    currency: 'json',
    displayName: 'json',
    externalId: 'json',
    price: 'json',
  },
  BundledProductAmendment: { bundledPrice: 'json', currency: 'json', id: 'json', upsellPrice: 'json' },
  WrangleProductsRequest: { availability: 'json', currency: 'json', displayName: 'json', externalId: 'json', price: 'json' },
  WrangledProductModifiersRequest: { currency: 'json', displayName: 'json', externalId: 'json', price: 'json' },
  WranglerResponse: { errorIds: 'json', upsertedIds: 'json' },
} as const
