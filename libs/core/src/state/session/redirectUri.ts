import type { AppAuthConfig } from '@core/state/store/app'

/** The URL to which the sign-in page returns. */
export const redirectUri = (config: AppAuthConfig) => config.redirectUri
