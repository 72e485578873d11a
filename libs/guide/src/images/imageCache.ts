import { Image } from 'expo-image'
import { resetLoadSlots, takeLoadSlot } from './loadSlots'

/** How long an image is not requested again after all attempts have failed. */
const pauseAfterFailureMs = 30_000

const loaded = new Set<string>()
/** when the last attempt failed, by URL */
const failedAt = new Map<string, number>()

/** Whether the image has loaded since the app started. */
export const isUriCached = (uri: string) => loaded.has(uri)

/** Whether all attempts have failed, so recently that the image is not requested again. */
export const isDead = (uri: string) => Date.now() - (failedAt.get(uri) ?? Number.NEGATIVE_INFINITY) <= pauseAfterFailureMs

/** Small icons load quickly, so they need no load slot and no placeholder. */
export const isSmallIconUri = (uri: string) => /\/(global-icons|fit-in\/(40x40|64x64))\//.test(uri)

export function rememberLoaded(uri: string) {
  loaded.add(uri)
  failedAt.delete(uri)
}

export function rememberDead(uri: string) {
  failedAt.set(uri, Date.now())
}

export function forgetDead(uri: string) {
  failedAt.delete(uri)
}

/** Loads images that may soon be needed. Failed ones are requested again when they are shown. */
export function prefetchCachedImages(uris: (string | null | undefined)[]): void {
  for (const uri of new Set(uris)) {
    if (!uri || isUriCached(uri) || isDead(uri)) continue
    const release = takeLoadSlot(async () => {
      const isLoaded = await Image.prefetch(uri).catch(() => false)
      if (isLoaded) rememberLoaded(uri)
      release()
    })
  }
}

export function _resetCachedImageState() {
  loaded.clear()
  failedAt.clear()
  resetLoadSlots()
}
