import { defaultBrand, type HomeScreenCard } from '@core/index'

/** The URL of an image or video in the CMS. */
export const mediaUrl = (file: string) => `${process.env.EXPO_PUBLIC_MEDIA_URL}/${file}`

/** A slide with a video, and the image to show until it plays. */
export const videoSlide = (name: string) => ({ image: mediaUrl(`${name}.png`), video_url: mediaUrl(`${name}.mp4`) })

export const heroCard = (slides: object[]): HomeScreenCard => ({
  id: 0,
  collection: 'hero_carousel_cards',
  sort: 0,
  hero_carousel: { hero_carousel_items: slides },
})

/**
 * The core's default home cards with the venue's own hero, for as long as the CMS has no cards for this venue. If the CMS has cards but no
 * hero, the app adds only this hero. Without `slides` there is none.
 */
export function homeCards(park: string, slides?: string[], video = 'hero'): HomeScreenCard[] {
  const [, ...others] = defaultBrand.homeScreenFallback ?? []
  if (!slides) return [heroCard([]), ...others]
  const images = slides.map((slide) => ({ image: mediaUrl(`venues/${park}/hero-${slide}.webp`) }))
  return [heroCard([videoSlide(`venues/${park}/${video}`), ...images]), ...others]
}
