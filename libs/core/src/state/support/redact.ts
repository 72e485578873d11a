// a push token is no secret: all that it allows is to send a notification
const secretNames = 'secret|password|(?<!push)token|jwt|cart_?(?:key|id)|session_?id|orq_session'
const secretName = new RegExp(`(?:${secretNames})$`, 'i')
/** In an address, also in one that is part of another. */
const secretParameter = new RegExp(`((?:${secretNames})(?:=|%3D))[^&#\\s"]+`, 'gi')

/** A copy without the fields and parameters that are named like secrets, and without these secrets wherever they stand. */
export function redact(value: unknown, secrets: string[]): unknown {
  if (typeof value === 'string')
    return secrets.reduce((text, secret) => text.replaceAll(secret, '…'), value.replace(secretParameter, '$1…'))
  if (Array.isArray(value)) return value.map((item) => redact(item, secrets))
  if (typeof value !== 'object' || value === null) return value
  const shown = Object.entries(value).filter(([name, field]) => typeof field !== 'string' || !secretName.test(name))
  return Object.fromEntries(shown.map(([name, field]) => [name, redact(field, secrets)]))
}
