import { delay } from '@device/delay'
import { Image } from 'expo-image'

/** URLs that are loading or were loaded since the app started. */
const requested = new Set<string>()

/** Loads images one by one, each only once. Failed ones can be requested again. */
export async function prefetchImages(urls: string[], gapMs = 150): Promise<void> {
  const missing = urls.filter((url) => url && !requested.has(url))
  for (const [index, url] of missing.entries()) {
    requested.add(url)
    if (index) await delay(gapMs)
    const isLoaded = await Image.prefetch(url).catch(() => false)
    if (!isLoaded) requested.delete(url)
  }
}
