import { Image } from 'expo-image'
import { forgetLoadSlots, takeLoadSlot } from './loadSlots'

/** How long a failed image is not requested again. */
const msDead = 30_000

const loaded = new Set<string>()
/** the time of the last failure, by URL */
const dead = new Map<string, number>()

export const isUriCached = (uri: string) => loaded.has(uri)

export const isDead = (uri: string) => Date.now() - (dead.get(uri) ?? Number.NEGATIVE_INFINITY) <= msDead

/** Small icons load quickly, so they need no slot and no placeholder. */
export const isSmallIconUri = (uri: string) => /\/(global-icons|fit-in\/(40x40|64x64))\//.test(uri)

export function rememberLoaded(uri: string) {
  loaded.add(uri)
  dead.delete(uri)
}

export function rememberDead(uri: string) {
  dead.set(uri, Date.now())
}

export function forgetDead(uri: string) {
  dead.delete(uri)
}

/** Loads images that will soon be visible. Failed ones are requested again when they are visible. */
export function prefetchCachedImages(uris: (string | null | undefined)[]): void {
  for (const uri of new Set(uris)) {
    if (!uri || isUriCached(uri) || isDead(uri)) continue
    const giveBack = takeLoadSlot(async () => {
      const isThere = await Image.prefetch(uri).catch(() => false)
      if (isThere) rememberLoaded(uri)
      giveBack()
    })
  }
}

export function _resetCachedImageState() {
  loaded.clear()
  dead.clear()
  forgetLoadSlots()
}
