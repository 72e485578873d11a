import { DEFAULT_AVATAR_BASE_URL } from '@core/index'

/** The settings that all venues share, apart from the id in them. */
export const commonVenueSettings = (venueId: string) => ({
  venueId,
  avatarBaseUrl: DEFAULT_AVATAR_BASE_URL,
  map: {
    webAppUrl: process.env.EXPO_PUBLIC_WEB_MAP_URL ?? '',
    launchParams: { venueId, mapType: 'venue', persistent: 'true', enableHeader: 'false', enableWalkingPaths: 'true' },
    offlineCapable: true,
  },
})
