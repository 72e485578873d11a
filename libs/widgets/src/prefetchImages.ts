import { delay } from '@device/delay'
import { Image } from 'expo-image'

/** URLs that are loading or were loaded since the app started. */
const requested = new Set<string>()

/** Loads images one by one, each only once. Failed ones can be requested again. */
export async function prefetchImages(addresses: string[], gapMs = 150): Promise<void> {
  const missing = addresses.filter((address) => address && !requested.has(address))
  for (const [index, address] of missing.entries()) {
    requested.add(address)
    if (index) await delay(gapMs)
    const isLoaded = await Image.prefetch(address).catch(() => false)
    if (!isLoaded) requested.delete(address)
  }
}
