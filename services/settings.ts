import '../buildSettings'

function setting(name: string) {
  const value = process.env[name]
  if (!value) throw new Error(`${name} is not set. See .env.example`)
  return value
}

export const baseUrl = setting('EXPO_PUBLIC_BASE_URL')
export const clientId = setting('EXPO_PUBLIC_CLIENT_ID')
export const clientSecret = setting('EXPO_PUBLIC_CLIENT_SECRET')
/** Credentials with which the app deletes the accounts of guests. */
export const identityUsername = setting('EXPO_PUBLIC_IDENTITY_USERNAME')
export const identityPassword = setting('EXPO_PUBLIC_IDENTITY_PASSWORD')
export const queueClientId = setting('EXPO_PUBLIC_QUEUE_CLIENT_ID')
/** Prefix of links that open the app. */
export const appLinks = `https://${setting('EXPO_PUBLIC_APPLINK_HOST')}`
