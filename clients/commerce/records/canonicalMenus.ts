// The types of members are explained at `Kind` in clients/runtime/records.ts.

import { products } from './products'
import { states } from './valueSets'
import { without } from './without'

/** Menus that do not belong to a place. In these, only product instances have a price. */
export const canonicalMenus = {
  CanonicalMenuResponse: {
    bundles: 'CanonicalProductBundleResponse[]',
    categories: 'ProductCategoryResponse[]',
    discounts: 'DiscountTypeResponse[]',
    id: 'json',
    itemSchedules: 'CommerceItemSchedule[]',
    links: 'MenuLink[]',
    products: 'CanonicalProductResponse[]',
    schedule: 'CommerceItemSchedule',
  },
  CanonicalProductResponse: {
    ...without(
      products.ProductResponse,
      'ageRestrictionLabel',
      'attributes',
      'availability',
      'currency',
      'displayPrice',
      'hasAgeRestriction',
      'price',
    ),
    modifierGroups: 'CanonicalProductModifierGroupResponse[]',
  },
  CanonicalProductModifierGroupResponse: { ...products.ProductModifierGroupResponse, modifiers: 'CanonicalProductModifierResponse[]' },
  CanonicalProductModifierResponse: without(products.ProductModifierResponse, 'currency', 'displayPrice', 'price'),
  CanonicalProductBundleResponse: {
    ...without(products.ProductBundleResponse, 'currency', 'displayPrice', 'displayUpsellPrice', 'price', 'upsellPrice'),
    productGroups: 'CanonicalProductBundleGroupResponse[]',
  },
  CanonicalProductBundleGroupResponse: {
    createdBy: 'json',
    createdOn: 'datetime',
    defaultProducts: 'json',
    displayName: 'json',
    id: 'json',
    isMainGroup: 'json',
    lastChanged: 'datetime',
    lastChangedBy: 'json',
    max: 'json',
    min: 'json',
    products: 'CanonicalBundledProductResponse[]',
  },
  CanonicalBundledProductResponse: {
    displayName: 'json',
    images: 'ImageCollectionResponse',
    modifierGroups: 'CanonicalProductModifierGroupResponse[]',
    productId: 'json',
  },
  CanonicalProductInstanceResponse: {
    availability: 'json',
    content: 'json',
    createdBy: 'json',
    createdOn: 'datetime',
    currency: 'json',
    dataSynchronization: 'json',
    eligibleForPromotion: 'json',
    endsAt: 'datetime',
    externalId: 'json',
    id: 'json',
    lastChanged: 'datetime',
    lastChangedBy: 'json',
    logicalId: 'json',
    maxQuantity: 'json',
    price: 'json',
    productId: 'json',
    publishingStatus: states,
    startsAt: 'datetime',
    validAt: 'json',
  },
} as const
