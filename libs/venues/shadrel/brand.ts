import parking from '../../../art/places/shadrel/parking.svg'
import { eventBrand } from '../kit/eventBrand'
import hero from './assets/hero_carousel_default.webp'
import profileHero from './assets/profile_hero_default.webp'
import logo from './assets/splash-icon.webp'
import { header } from './header'
import { palette } from './palette'
import { shadrelVenue } from './venue'

export const shadrelBuildBrandObject = eventBrand(shadrelVenue, palette, {
  texts: { PerfectExperience: 'Follow the lanterns, mind the moon' },
  header,
  hero,
  slides: [],
  logo,
  logoHeight: 105,
  profileHero,
  parking,
  preferencesTile: 'secondary',
  surfaces: { inputLine: '#626272', planCard: '#2B2B35' },
})
