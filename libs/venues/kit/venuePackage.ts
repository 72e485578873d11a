import type { BrandInput, VenueDescriptor } from '@core/index'

type ProfileSettings = { hero?: object; tiles?: object; menuItems?: string[]; [setting: string]: unknown }

/** A venue's brand, without the brands that it inherits from. */
export type BrandDefinition = Omit<BrandInput, 'inheritFrom' | 'overrides'> & {
  overrides?: {
    profile?: { loggedIn?: ProfileSettings; loggedOut?: ProfileSettings; [setting: string]: unknown }
    mapScreen?: object
    [screen: string]: unknown
  }
}

export type VenuePackage = {
  venue: VenueDescriptor
  /** Called when the brand is first used. A venue without a brand uses the customer's. */
  brand?: () => BrandDefinition
}
