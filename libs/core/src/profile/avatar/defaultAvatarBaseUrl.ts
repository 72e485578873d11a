/** Base URL of avatar images, for venues without one of their own. */
export const DEFAULT_AVATAR_BASE_URL = process.env.EXPO_PUBLIC_AVATAR_URL ?? ''
