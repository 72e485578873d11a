import type { HomeScreenCard } from '@core/brand/defaultHomeCards'

export type CmsHeroCarouselItem = NonNullable<HomeScreenCard['hero_carousel']>['hero_carousel_items'][number]

export type HeroCarouselSlide = {
  imageURL?: string
  videoURL?: string
  /** where a tap leads, and the button that says so */
  cta?: { url: string; label?: string; colour?: string }
  /** the slide can still be tapped */
  hideButton: boolean
}

/** The CMS writes null for what a slide does not have. */
export const convertV2HeroCarouselItems = (items: CmsHeroCarouselItem[]): HeroCarouselSlide[] =>
  items.map(({ image, video_url, cta }) => ({
    imageURL: image ?? undefined,
    videoURL: video_url ?? undefined,
    cta: cta?.link ? { url: cta.link, label: cta.label, colour: cta.colour } : undefined,
    hideButton: cta?.show_cta === false,
  }))
