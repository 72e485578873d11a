import type { RootState } from '@core/frame/start/createAppStore'
import { type Decoder, listOf, recordOf, text } from '@core/state/store/decoders'
import { createSelector } from '@reduxjs/toolkit'
import { selectVenue } from './venue'
import { defaultWebcamTheme, loadThemeFromUrl } from './webcamTheme'

/**
 * Additional data in a venue's record, maintained by the customer's editors. Each `id` has its own fields. Web pages navigate to their
 * `escapeUrl` to close themselves. `statusSort` is the order of "lifts", "trails" and "activities".
 * The app has its own webcam screens: it only reads their colours from `webcamUrl`.
 */
type Fields = {
  ctaWeather: { weatherUrl?: string; escapeUrl?: string }
  ctaMountainStatus: { statusUrl?: string; escapeUrl?: string; statusSort?: string[] }
  ctaWebcams: { webcamUrl?: string; webcamDetailUrl?: string; escapeUrl?: string; poiOrder?: string }
  venueAddress: { venueAddress?: string }
  kestAppWebMapQueryParams: { queryParams?: unknown }
}

const decoders: { [Id in keyof Fields]: Decoder<Fields[Id]> } = {
  ctaWeather: recordOf({}, 'weatherUrl', 'escapeUrl'),
  ctaMountainStatus: recordOf({ statusSort: listOf(text) }, 'statusUrl', 'escapeUrl'),
  ctaWebcams: recordOf({}, 'webcamUrl', 'webcamDetailUrl', 'escapeUrl', 'poiOrder'),
  venueAddress: recordOf({}, 'venueAddress'),
  kestAppWebMapQueryParams: recordOf({}),
}

const selectDetails = (state: RootState) => {
  const details = selectVenue(state)?.details
  return Array.isArray(details) ? details : undefined
}

export const selectInfoDetailsByID = createSelector([selectDetails, (_: RootState, id?: string) => id], (details, id) =>
  id ? details?.filter((detail) => detail.id === id) : undefined,
)

/** Selects the fields of an entry: `{}` if it has no value, `undefined` if there is no such entry. */
export const selectDetail =
  <Id extends keyof Fields>(id: Id) =>
  (state: RootState): Fields[Id] | undefined => {
    const detail = selectDetails(state)?.find((entry) => entry.id === id)
    return detail && (decoders[id](detail.value) ?? (none as Fields[Id]))
  }

const none = {}

export const selectWeatherDetailsConfig = createSelector(
  [selectDetail('ctaWeather')],
  (detail) => detail && { escapeUrl: detail.escapeUrl, weatherUrl: detail.weatherUrl },
)

export const selectMountainStatusDetailsConfig = createSelector(
  [selectDetail('ctaMountainStatus')],
  (detail) => detail && { escapeUrl: detail.escapeUrl, statusUrl: detail.statusUrl },
)

export const selectMountainStatusOrder = (state: RootState) => selectDetail('ctaMountainStatus')(state)?.statusSort

export const selectWebcamConfig = createSelector(
  [selectDetail('ctaWebcams')],
  (detail) => detail && { webcamUrl: detail.webcamUrl, webcamDetailUrl: detail.webcamDetailUrl, escapeUrl: detail.escapeUrl },
)

export const selectWebcamTheme = createSelector([selectWebcamConfig], (config) =>
  config?.webcamUrl ? loadThemeFromUrl(config.webcamUrl) : defaultWebcamTheme,
)

/** Point ids, separated by commas. */
export const selectWebcamPoiOrder = (state: RootState) => selectDetail('ctaWebcams')(state)?.poiOrder

export const selectVenueAddress = (state: RootState) => selectDetail('venueAddress')(state)?.venueAddress
