import { buildBrand, defaultBrand } from '@core/index'
import type { BrandDefinition } from '../libs/venues/kit/venuePackage'
import { zanoBrand } from './zanoBrand'

export const inheritFrom = [defaultBrand, zanoBrand]

const heroHeight = 240

/** For guests with an account: all brands have the same profile layout and menu. */
export const signedIn = {
  hero: { imageHeight: heroHeight, clipImage: true, imageScale: 1, imageTranslateX: 0, imageTranslateY: 0, gradientEndY: 0.4 },
  tiles: { verticalSpacing: 20 },
  menuItems: ['editAccount', 'carFinder', 'birthday', 'logout', 'deleteAccount'],
}
export const signedOut = { hero: { imageHeight: heroHeight }, menuItems: ['carFinder'] }
export const mapScreen = { keepFloatingTabBarVisible: true }

export function buildZanoVenueBrand(definition: BrandDefinition, { profileHeroHeight = heroHeight } = {}) {
  const { overrides = {} } = definition
  const { loggedIn, loggedOut } = overrides.profile ?? {}
  const imageHeight = profileHeroHeight
  return buildBrand({
    ...definition,
    inheritFrom,
    // `buildBrand` does not merge the records inside `profile` with the inherited ones, so they have to be complete
    overrides: {
      ...overrides,
      mapScreen: { ...overrides.mapScreen, ...mapScreen },
      profile: {
        ...overrides.profile,
        loggedIn: {
          ...loggedIn,
          ...signedIn,
          hero: { ...loggedIn?.hero, ...signedIn.hero, imageHeight },
          tiles: { ...loggedIn?.tiles, ...signedIn.tiles },
        },
        loggedOut: { ...signedOut, ...loggedOut, hero: { ...loggedOut?.hero, imageHeight } },
      },
    },
  })
}
