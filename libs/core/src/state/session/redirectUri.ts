import type { AppAuthConfig } from '@core/state/store/app'

/** The address to which the sign-in page returns. */
export const redirectUri = (config: AppAuthConfig) => config.redirectUri
