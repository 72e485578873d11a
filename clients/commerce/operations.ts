/*
 * Joins the operation tables into one object, keyed first by API and then by method.
 */
import { configurationOperations } from './operations/configuration'
import { menuAdministrationOperations } from './operations/menuAdministration'
import { menuPartOperations } from './operations/menuParts'
import { menuOperations } from './operations/menus'
import { orderOperations } from './operations/orders'
import { paymentOperations } from './operations/payments'
import { placeOperations } from './operations/places'
import { productOperations } from './operations/products'
import { reportOperations } from './operations/reports'
import { supportOperations } from './operations/support'

/**
 * Only the two menu tables lack an API level, so `MenuApi` is assembled here. If two other tables
 * shared an API name, the later spread would replace that API, not merge its methods.
 */
export const operations = {
  MenuApi: { ...menuOperations, ...menuAdministrationOperations },
  ...menuPartOperations,
  ...productOperations,
  ...orderOperations,
  ...paymentOperations,
  ...placeOperations,
  ...configurationOperations,
  ...reportOperations,
  ...supportOperations,
} as const
