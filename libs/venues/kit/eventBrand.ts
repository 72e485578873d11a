import {
  type BaseColourPalette,
  type ColourKey,
  PromoBannerScreenHeader,
  type VenueDescriptor,
  withZuComponentOverrides,
} from '@core/index'
import { eventColours } from './eventColours'
import { type EventSurfaces, eventComponents } from './eventComponents'
import { eventTextStyles } from './eventTextStyles'
import { type ParkSettings, parkBrand } from './parkBrand'
import { tabBar } from './tabBar'
import type { BrandDefinition } from './venuePackage'

/** The settings of a single event. */
type EventSettings = Pick<ParkSettings, 'texts' | 'header' | 'hero' | 'slides' | 'logo' | 'profileHero' | 'parking' | 'components'> & {
  logoHeight: number
  /** background colour of the second tile on the profile */
  preferencesTile: ColourKey
  surfaces: EventSurfaces
}

/** The brand of an event in a park after dark: the layout of a park's brand, with a dark theme. */
export function eventBrand(venue: VenueDescriptor, palette: BaseColourPalette, event: EventSettings): BrandDefinition {
  const { tertiary, link, highlight, textPrimary, canvas } = palette
  return {
    ...parkBrand(venue, palette, {
      ...event,
      textStyles: eventTextStyles,
      heroCarousel: { svgBottomOffset: -1, activeDotColour: highlight },
      logoBlock: { width: 205, height: event.logoHeight, colour: canvas, className: 'pb-[22px]' },
      tiles: [
        ['primary', 'canvas'],
        [event.preferencesTile, 'textPrimary'],
      ],
      signedOut: { benefits: link, button: highlight, line: tertiary, lineOverButton: canvas },
      activeMenuItem: 'link',
      components: {
        ...eventComponents(event.surfaces),
        PromoBannerScreenHeader: withZuComponentOverrides(PromoBannerScreenHeader, { logo: event.logo }),
        ...event.components,
      },
    }),
    colours: eventColours(palette),
    tabBarConfig: tabBar(venue, { iconColor: highlight, labelColor: textPrimary }),
  }
}
