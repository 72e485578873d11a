import type { HomeScreenCard } from '@core/brand/defaultHomeCards'
import type { BlobRequest } from './blob'
import type { HomeScreenOrder } from './cmsDocument'

const mediaOfCard: Record<string, (card: HomeScreenCard) => { url?: string; fileType?: string }[]> = {
  hero_carousel_cards: ({ hero_carousel }) =>
    (hero_carousel?.hero_carousel_items ?? []).flatMap(({ image, video_url }) => [{ url: image }, { url: video_url, fileType: 'mp4' }]),
  promo_banners: ({ image }) => [{ url: image }],
}

/** Lists the large images and videos of a venue's home screen, to download them in advance. */
export const homeScreenMedia = ({ venueId, cards = [] }: HomeScreenOrder): BlobRequest[] =>
  cards
    .flatMap((card) => mediaOfCard[card.collection ?? '']?.(card) ?? [])
    .flatMap(({ url, fileType }) => (url ? [{ url, fileType, venueId }] : []))
