import type { HomeScreenCard } from '@core/brand/defaultHomeCards'

export type CmsHeroCarouselItem = NonNullable<HomeScreenCard['hero_carousel']>['hero_carousel_items'][number]

export type HeroCarouselSlide = {
  imageURL?: string
  videoURL?: string
  /** the link that a press anywhere on the slide opens, and the label and colour of its button */
  cta?: { url: string; label?: string; colour?: string }
  hideButton: boolean
}

/** Converts the slides of the CMS, which sends null for missing fields. */
export const convertV2HeroCarouselItems = (items: CmsHeroCarouselItem[]): HeroCarouselSlide[] =>
  items.map(({ image, video_url, cta }) => ({
    imageURL: image ?? undefined,
    videoURL: video_url ?? undefined,
    cta: cta?.link ? { url: cta.link, label: cta.label, colour: cta.colour } : undefined,
    hideButton: cta?.show_cta === false,
  }))
