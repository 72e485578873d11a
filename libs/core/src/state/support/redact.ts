const secretNames = 'secret|password|token|jwt|cart_?(?:key|id)|session_?id|orq_session'
const secretName = new RegExp(`(?:${secretNames})$`, 'i')
/** No secret: all that it allows is to send a notification. */
const pushToken = /pushtoken$/i
/** In an address, also in one that is part of another. */
const secretParameter = new RegExp(`pushtoken|((?:${secretNames})(?:=|%3D))[^&#\\s"]+`, 'gi')

const withoutParameters = (text: string) => text.replace(secretParameter, (found, name) => (name ? `${name}…` : found))

/** A copy without the fields and parameters that are named like secrets, and without these secrets wherever they stand. */
export function redact(value: unknown, secrets: string[]): unknown {
  if (typeof value === 'string') return secrets.reduce((text, secret) => text.replaceAll(secret, '…'), withoutParameters(value))
  if (Array.isArray(value)) return value.map((item) => redact(item, secrets))
  if (typeof value !== 'object' || value === null) return value
  const shown = Object.entries(value).filter(([name, field]) => typeof field !== 'string' || !secretName.test(name) || pushToken.test(name))
  return Object.fromEntries(shown.map(([name, field]) => [name, redact(field, secrets)]))
}
