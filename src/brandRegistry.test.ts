import { existsSync } from 'node:fs'
import { DefaultLocales } from '@core/brand/defaultLocales'
import { baseRoles } from '@core/brand/palettes'
import type { TabBarEntry } from '@core/brand/tabBarConfig'
import { parseDeepLink } from '@core/ui/navigation/deepLinks'
import { pageColours } from '../services/data/pageColours'
import { brandRegistry } from './brandRegistry'
import { buildZanoVenueBrand } from './buildZanoVenueBrand'
import { venuePackages } from './venuePackages'

/** Returns all strings in a nested record. */
const textsIn = (value: unknown): string[] =>
  typeof value === 'string' ? [value] : Object.values(typeof value === 'object' && value ? value : {}).flatMap(textsIn)

const parks = venuePackages.flatMap(({ venue, brand }) => (brand ? [{ ...venue, definition: brand() }] : []))

test.each(parks)('the brand of $name is complete', ({ venueId, brandId, icon, definition }) => {
  const brand = brandRegistry.resolveBrand(brandId)
  expect(brand).not.toBe(brandRegistry.baseBrand)
  expect(Object.keys(brand.baseColours.default ?? {}).sort()).toEqual([...baseRoles].sort())
  expect([icon, brand.heroCarousel?.defaultBackgroundImage]).not.toContain(undefined)

  const links = textsIn([brand.tabBarConfig, brand.overrides]).filter((text) => text.startsWith('https:'))
  expect(links.length).toBeGreaterThan(5)
  for (const link of links) {
    const target = parseDeepLink(link)
    expect({ link, ...target }).not.toMatchObject({ type: 'Unsupported' })
    expect([venueId, undefined]).toContain(target.venueId)
  }

  const menu = (brand.tabBarConfig as TabBarEntry[]).flatMap(({ overflowScreens = [] }) => overflowScreens)
  const textIds = [...menu.map(({ name, label = name }) => label), ...Object.keys(definition.locales ?? {})]
  expect(textIds.filter((id) => !(id in DefaultLocales) || !brand.resolveText?.(id))).toEqual([])
})

test.each(parks)('pages of the local platform use the colours of $name', ({ venueId, brandId }) => {
  const { canvas, textPrimary: text, primary: main } = brandRegistry.resolveBrand(brandId).baseColours.default ?? {}
  expect(pageColours[venueId]).toEqual({ canvas, text, main })
})

test('the local platform has every image of the default home screens', () => {
  const homes = [brandRegistry.baseBrand, ...parks.map(({ brandId }) => brandRegistry.resolveBrand(brandId))]
  const images = textsIn(homes.map((brand) => brand.homeScreenFallback)).flatMap(
    (text) => text.match(/(?<=\/)\w+\/.+(?=\.(png|webp)$)/)?.[0] ?? [],
  )
  expect(images.length).toBeGreaterThan(15)
  expect(images.filter((image) => !existsSync(`art/${image}.svg`))).toEqual([])
})

test('a venue can extend the profile, but not change its layout or the menu of signed-in guests', () => {
  const profile = { hero: { imageSource: 7, imageHeight: 100 }, menuItems: ['faq'] }
  const { overrides } = buildZanoVenueBrand({ overrides: { profile: { loggedIn: profile, loggedOut: profile } } })
  expect(overrides?.profile).toMatchObject({
    loggedIn: { hero: { imageSource: 7, imageHeight: 240, clipImage: true }, menuItems: expect.arrayContaining(['deleteAccount']) },
    loggedOut: { hero: { imageSource: 7, imageHeight: 240 }, menuItems: ['faq'] },
  })
})
