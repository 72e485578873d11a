import type { ComponentTable } from '@core/brand/componentSlots'
import type { HomeScreenCard } from '@core/brand/defaultHomeCards'
import { EventHomeCard } from '@core/events/EventHomeCard'
import { VenueHoursCard } from '@core/info/VenueHoursCard'
import { lazyWeather } from '@core/info/weather/lazyWeather'
import { VevEdeduHomeCard } from '@core/map/trailTracking/VevEdeduHomeCard'
import { HomeScreenMessageList } from '@core/messages/HomeScreenMessageList'
import { PromoBannerHomeCard } from '@core/shop/PromoBannerHomeCard'
import type { AppFeature } from '@core/state/store/features'
import type { ReactElement } from 'react'
import { HeroCarousel } from './HeroCarousel'
import { convertV2HeroCarouselItems } from './heroSlides'
import { LoginCard } from './LoginCard'
import { MarketingCard } from './MarketingCard'
import { SkiVenueHomeCard } from './SkiVenueHomeCard'
import { WebcamHomeCard } from './WebcamHomeCard'

const WeatherHomeCard = lazyWeather('WeatherHomeCard')
const MountainStatusCard = lazyWeather('MountainStatusCard')

/** The test id of a card, and its appearance as set in the CMS. A card may use only some of these. */
type SimpleCardProps = {
  testID?: string
  isDark?: boolean
  backgroundColour?: string
  iconColour?: string
  iconBackgroundColour?: string
}

/** Cards that a brand may replace. */
type HomeCardSlots = Pick<ComponentTable, 'FastTrackHomeCard'>

type HomeCardRenderer = {
  /** the feature that must be on for the card */
  featureGate?: AppFeature
  render: (card: HomeScreenCard, key: number | string, slots: HomeCardSlots) => ReactElement | null
}

/** The CMS sends null for fields that are not set. */
const nullToUndefined = <Value,>(value: unknown) => (value ?? undefined) as Value | undefined

const baseProps = (card: HomeScreenCard): SimpleCardProps => ({
  testID: card.collection,
  isDark: nullToUndefined(card.is_dark),
  backgroundColour: nullToUndefined(card.background_colour),
  iconColour: nullToUndefined(card.icon_colour),
  iconBackgroundColour: nullToUndefined(card.icon_background_colour),
})

/** The home cards by their `collection` in the CMS. Cards of other collections are not shown. */
export const homeCardRenderers: Record<string, HomeCardRenderer> = {
  hero_carousel_cards: {
    render: ({ collection, hero_carousel }, key) => (
      <HeroCarousel key={key} testID={collection} items={convertV2HeroCarouselItems(hero_carousel?.hero_carousel_items ?? [])} />
    ),
  },
  venue_hours_cards: {
    featureGate: 'VENUE_HOURS',
    render: (card, key) => <VenueHoursCard key={key} {...baseProps(card)} />,
  },
  event_home_cards: {
    featureGate: 'EVENTS',
    render: ({ collection, is_dark }, key) => <EventHomeCard key={key} testID={collection} isDark={nullToUndefined(is_dark)} />,
  },
  webcam_home_cards: {
    featureGate: 'WEBCAMS',
    render: (card, key) => {
      const { testID, isDark, backgroundColour } = baseProps(card)
      return <WebcamHomeCard key={key} testID={testID} isDark={isDark} backgroundColour={backgroundColour} />
    },
  },
  ski_weather_cards: {
    featureGate: 'WEATHER',
    render: (card, key) => {
      const { testID, isDark, backgroundColour } = baseProps(card)
      return (
        <WeatherHomeCard
          key={key}
          testID={testID}
          isDark={isDark}
          backgroundColour={backgroundColour}
          showMountainReport={Boolean(card.show_mountain_report)}
        />
      )
    },
  },
  mountain_status_cards: {
    featureGate: 'WEATHER',
    render: (card, key) => <MountainStatusCard key={key} {...baseProps(card)} />,
  },
  home_screen_messages_cards: {
    featureGate: 'EXPERIENCE',
    render: ({ collection }, key) => <HomeScreenMessageList key={key} testID={collection} />,
  },
  login_cards: {
    featureGate: 'APP_CONFIG',
    render: ({ title }, key) => <LoginCard key={key} title={nullToUndefined(title)} />,
  },
  ski_venue_home_cards: {
    featureGate: 'APP_CONFIG',
    render: (card, key) => (
      <SkiVenueHomeCard
        key={key}
        testID={card.collection}
        backgroundColour={nullToUndefined(card.background_colour)}
        svgIcon={nullToUndefined(card.svg_icon)}
        showWeatherDetail={Boolean(card.show_weather_detail)}
        venueCardId={card.venue_id?.id}
      />
    ),
  },
  marketing_cards: {
    render: ({ collection, venue_id, logo, description, subtitle, hero_image, background_colour }, key) =>
      logo ? (
        <MarketingCard
          key={key}
          testID={collection}
          data={{
            venue_id,
            logo,
            description: nullToUndefined(description),
            subtitle: nullToUndefined(subtitle),
            hero_image: nullToUndefined(hero_image),
            backgroundColour: nullToUndefined(background_colour),
          }}
        />
      ) : null,
  },
  promo_banners: {
    featureGate: 'APP_CONFIG',
    render: ({ label, image, cta }, key) => (
      <PromoBannerHomeCard
        key={key}
        promoBanner={{ label: nullToUndefined(label), image: nullToUndefined(image), cta: nullToUndefined(cta) }}
      />
    ),
  },
  fast_pass_cards: {
    featureGate: 'MIRVALO',
    render: ({ collection }, key, { FastTrackHomeCard }) =>
      FastTrackHomeCard ? <FastTrackHomeCard key={key} testID={collection} /> : null,
  },
  vev_ededu_cards: {
    featureGate: 'VEVEDEDU',
    render: ({ collection }, key) => <VevEdeduHomeCard key={key} testID={collection} />,
  },
}
