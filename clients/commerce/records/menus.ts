// The types of members are explained at `Kind` in clients/runtime/records.ts.

import { categoryGroups, days, feeTypes } from './valueSets'

export const menus = {
  MenuResponse: {
    bundles: 'ProductBundleResponse[]',
    categories: 'ProductCategoryResponse[]',
    discounts: 'DiscountTypeResponse[]',
    fees: 'FeeMenuResponse[]',
    id: 'json',
    itemSchedules: 'CommerceItemSchedule[]',
    links: 'MenuLink[]',
    products: 'ProductResponse[]',
    schedule: 'CommerceItemSchedule',
  },
  MenuLink: { ref: 'json', type: ['NUTRITION_INFO'] },
  ProductCategoryResponse: {
    bundles: 'json',
    categoryGroup: categoryGroups,
    children: 'json',
    content: 'json',
    createdBy: 'json',
    createdOn: 'datetime',
    displayName: 'json',
    eligibleForPromotion: 'json',
    featuredProducts: 'json',
    id: 'json',
    images: 'ImageCollectionResponse',
    lastChanged: 'datetime',
    lastChangedBy: 'json',
    products: 'json',
    schedule: 'CommerceItemScheduleResponse',
    scheduleId: 'json',
    validAt: 'json',
  },
  FeeMenuResponse: { amount: 'json', description: 'json', displayName: 'json', id: 'json', type: feeTypes },
  MenuDescriptorResponse: {
    beginningOfAvailability: 'stamp',
    content: 'json',
    daysOfWeekAvailable: [days],
    endOfAvailability: 'stamp',
    id: 'json',
  },
  MenuDescriptorsBulkRequest: { placeIds: 'json' },
  MenuDescriptorsBulkResponse: { menus: 'MenuDescriptorResponse[]', placeId: 'json' },
  MenuMetric: { placeId: 'json', quantity: 'json' },
} as const
