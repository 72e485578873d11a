/** Separators for lists in a query. The platform's services use none of them: they expect the key to be repeated. */
export const COLLECTION_FORMATS = { csv: ',', ssv: ' ', tsv: '\t', pipes: '|' } as const

export type Query = { [key: string]: unknown }

function encodeQueryKey(key: string, value: unknown, prefix: string): string {
  const fullKey = prefix ? `${prefix}[${key}]` : key
  const pair = (text: unknown) => `${encodeURIComponent(fullKey)}=${encodeURIComponent(String(text))}`

  if (value instanceof Set) return encodeQueryKey(key, Array.from(value), prefix)
  if (Array.isArray(value)) return value.length ? value.map(pair).join('&') : pair('')
  if (value instanceof Date) return pair(value.toISOString())
  if (typeof value === 'object' && value) return querystring(value as Query, fullKey)
  return pair(value)
}

export function querystring(query: Query, prefix = ''): string {
  return Object.keys(query)
    .map((key) => encodeQueryKey(key, query[key], prefix))
    .filter(Boolean)
    .join('&')
}
