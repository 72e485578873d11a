import { noFallback, useBlobImageFile } from '@core/state/content/useBlob'
import { isWebUrl } from '@widgets/isWebUrl'
import { useState } from 'react'

/**
 * Returns a card's image from local storage, so that it also shows offline. Until it is downloaded, returns the previous image or
 * `builtIn`, the URL of an image that is bundled with the app. `url` may be such a URL too. Without a `url` there is no image.
 */
export function useCardImage(url?: string | null, builtIn?: string): string | undefined {
  const isRemote = isWebUrl(url)
  const stored = useBlobImageFile(isRemote ? (url ?? undefined) : undefined, noFallback) as { uri: string } | undefined
  const image = isRemote ? stored?.uri : (url ?? undefined)
  const [lastImage, setLastImage] = useState(image ?? builtIn)
  if (image && image !== lastImage) setLastImage(image)
  return image ?? (url ? lastImage : undefined)
}
