/** Where the pictures of all customers lie, for venues without an address of their own. */
export const DEFAULT_AVATAR_BASE_URL = process.env.EXPO_PUBLIC_AVATAR_URL ?? ''
