import type { HomeScreenCard } from '@core/brand/defaultHomeCards'
import type { BlobRequest } from './blob'
import type { HomeScreenOrder } from './cmsDocument'

const mediaOfCard: Record<string, (card: HomeScreenCard) => { url?: string; fileType?: string }[]> = {
  hero_carousel_cards: ({ hero_carousel }) =>
    (hero_carousel?.hero_carousel_items ?? []).flatMap(({ image, video_url }) => [{ url: image }, { url: video_url, fileType: 'mp4' }]),
  promo_banners: ({ image }) => [{ url: image }],
}

/** The pictures and videos that a home screen shows large. */
export const homeScreenMedia = (order: HomeScreenOrder[]): BlobRequest[] =>
  order
    .flatMap(({ cards }) => cards ?? [])
    .flatMap((card) => mediaOfCard[card.collection ?? '']?.(card) ?? [])
    .filter((media): media is BlobRequest => Boolean(media.url))
