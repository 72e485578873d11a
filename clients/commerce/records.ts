/*
 * Merges the record tables into one flat object, in which a record is found by its name alone,
 * whichever module defines it.
 */
import { canonicalMenus } from './records/canonicalMenus'
import { configuration } from './records/configuration'
import { discounts } from './records/discounts'
import { images } from './records/images'
import { menuAdministration } from './records/menuAdministration'
import { menus } from './records/menus'
import { orderRequests } from './records/orderRequests'
import { orders } from './records/orders'
import { orderWindows } from './records/orderWindows'
import { pages } from './records/pages'
import { payments } from './records/payments'
import { places } from './records/places'
import { productAdministration } from './records/productAdministration'
import { products } from './records/products'
import { reports } from './records/reports'
import { schedules } from './records/schedules'
import { support } from './records/support'
import { unifiedProducts } from './records/unifiedProducts'
import { wrangling } from './records/wrangling'

/**
 * Record names must be unique across all these modules. If two tables had the same key, the later
 * spread would win without a type error at this point, and both uses of the name would get that
 * one definition. `as const` makes the merged members readonly.
 */
export const records = {
  ...canonicalMenus,
  ...configuration,
  ...discounts,
  ...images,
  ...menuAdministration,
  ...menus,
  ...orderRequests,
  ...orderWindows,
  ...orders,
  ...pages,
  ...payments,
  ...places,
  ...productAdministration,
  ...products,
  ...reports,
  ...schedules,
  ...support,
  ...unifiedProducts,
  ...wrangling,
} as const
