import { defaultBrand } from '@core/brand/defaultBrand'
import { TabBarConfig } from '@core/brand/tabBarConfig'
import { ZuCoreComponents } from './coreComponents'

// Brands take over what this one has at the moment they are built, so this module is the first that a customer's app loads.
defaultBrand.components = ZuCoreComponents
defaultBrand.tabBarConfig = TabBarConfig

export { defaultBrand }
