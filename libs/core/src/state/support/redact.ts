const secretNames = 'secret|password|token|jwt|cart_?(?:key|id)|session_?id|orq_session'
const secretName = new RegExp(`(?:${secretNames})$`, 'i')
/** Not a secret: it only allows sending notifications. */
const pushToken = /pushtoken$/i
/** Secret parameters of URLs, also of URLs that are encoded in another URL. Matches "pushtoken" alone, so that its value stays. */
const secretParameter = new RegExp(`pushtoken|((?:${secretNames})(?:=|%3D))[^&#\\s"]+`, 'gi')

const withoutParameters = (text: string) => text.replace(secretParameter, (found, name) => (name ? `${name}…` : found))

/** Returns a copy without these secrets, and without texts in fields and URL parameters that have the name of a secret. */
export function redact(value: unknown, secrets: string[]): unknown {
  if (typeof value === 'string') return secrets.reduce((text, secret) => text.replaceAll(secret, '…'), withoutParameters(value))
  if (Array.isArray(value)) return value.map((item) => redact(item, secrets))
  if (typeof value !== 'object' || value === null) return value
  const shown = Object.entries(value).filter(([name, field]) => typeof field !== 'string' || !secretName.test(name) || pushToken.test(name))
  return Object.fromEntries(shown.map(([name, field]) => [name, redact(field, secrets)]))
}
