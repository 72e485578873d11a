import { getItem, removeItem, setItem } from '@device/keyValue'
import { Image } from 'expo-image'

const STORAGE_KEY = '@webcam_kst/venue_map_cache'

/** Cache headers of the last requested image. */
type MapRecord = { url: string; etag: string | null; lastModified: string | null }

let record: MapRecord | null = null

async function readRecord(): Promise<MapRecord | null> {
  try {
    record ??= JSON.parse((await getItem(STORAGE_KEY)) ?? 'null')
  } catch {
    // ignore an unreadable entry
  }
  return record
}

function conditionalHeaders(url: string, known: MapRecord | null): Record<string, string> {
  if (known?.url !== url) return {}
  return {
    ...(known.etag && { 'If-None-Match': known.etag }),
    ...(known.lastModified && { 'If-Modified-Since': known.lastModified }),
  }
}

/** Prefetches the image of a map if the server has a new one. Always returns `url`. */
export async function getVenueMapUri(url: string): Promise<string> {
  if (!url) return url
  try {
    const { status, headers } = await fetch(url, { method: 'HEAD', headers: conditionalHeaders(url, await readRecord()) })
    if (status === 304) return url
    record = { url, etag: headers.get('etag'), lastModified: headers.get('last-modified') }
    await setItem(STORAGE_KEY, JSON.stringify(record)).catch(() => {})
    await Image.prefetch(url)
  } catch {
    // offline, the phone shows its cached image
  }
  return url
}

/** Forgets the cache headers. The image itself stays in the cache. */
export async function clearVenueMapCache(): Promise<void> {
  record = null
  await removeItem(STORAGE_KEY).catch(() => {})
}
