import type { VenueDescriptor } from '@core/state/content/venueSelection'
import type { AppConfig } from '@core/state/store/app'

/** The app configuration that `startApp` uses by default: few features, and a platform that cannot be reached. */
export const config: AppConfig = {
  appId: 'ZANO',
  brandVenueId: 'ZANO_ZAL',
  customerId: 'zano',
  product: 'themePark',
  mode: 'multiVenue',
  features: ['LOGIN', 'EXPERIENCE', 'APP_CONFIG'],
  avatars: [],
  baseUrl: 'http://127.0.0.1:1',
  cmsBaseURL: 'http://127.0.0.1:1/cms',
  auth: {
    clientId: 'guest_app',
    clientSecret: 'a-secret-of-the-build',
    redirectUri: '',
    logoutRedirectUri: '',
    scopeList: [],
    discoveryUrl: '',
    deleteAccountUrl: '',
  },
  identityUsername: '',
  identityPassword: '',
}

export const venues: VenueDescriptor[] = [
  { venueId: 'ZANO_CR', brandId: 'cindora', name: 'Cindora', icon: 1 },
  { venueId: 'ZANO_MV', brandId: 'marivel', name: 'Marivel', icon: 2 },
]
