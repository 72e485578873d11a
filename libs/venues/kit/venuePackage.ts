import type { BrandInput, VenueDescriptor } from '@core/index'

type ProfileSettings = { hero?: object; tiles?: object; menuItems?: string[]; [setting: string]: unknown }

/** How a venue looks, without what it takes over from others. */
export type BrandDefinition = Omit<BrandInput, 'inheritFrom' | 'overrides'> & {
  overrides?: {
    profile?: { loggedIn?: ProfileSettings; loggedOut?: ProfileSettings; [setting: string]: unknown }
    mapScreen?: object
    [screen: string]: unknown
  }
}

export type VenuePackage = {
  venue: VenueDescriptor
  /** Asked for when it is first worn. A venue without one wears the customer's. */
  brand?: () => BrandDefinition
}
