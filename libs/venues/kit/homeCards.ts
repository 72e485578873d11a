import { defaultBrand, type HomeScreenCard } from '@core/index'

/** The address of a picture or a film that the CMS keeps. */
export const mediaAddress = (file: string) => `${process.env.EXPO_PUBLIC_MEDIA_URL}/${file}`

/** A film, and the picture that stands for it until it plays. */
export const film = (name: string) => ({ image: mediaAddress(`${name}.png`), video_url: mediaAddress(`${name}.mp4`) })

export const heroCard = (slides: object[]): HomeScreenCard => ({
  id: 0,
  collection: 'hero_carousel_cards',
  sort: 0,
  hero_carousel: { hero_carousel_items: slides },
})

/** A venue's home until someone configures it: the core's, with the venue's film and slides, if it has any. */
export function homeCards(park: string, slides?: string[], hero = 'hero'): HomeScreenCard[] {
  const [, ...others] = defaultBrand.homeScreenFallback ?? []
  if (!slides) return [heroCard([]), ...others]
  const pictures = slides.map((slide) => ({ image: mediaAddress(`venues/${park}/hero-${slide}.webp`) }))
  return [heroCard([film(`venues/${park}/${hero}`), ...pictures]), ...others]
}
