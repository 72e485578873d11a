import type { AppAuthConfig } from '@core/state/store/app'

/** Where the sign-in page sends the guest back to. */
export const redirectUri = (config: AppAuthConfig) => config.redirectUri
