import { useBlobImageFile } from '@core/state/content/useBlob'
import { isWebAddress } from '@widgets/isWebAddress'
import { useState } from 'react'

/**
 * A card's picture from the phone's own copy, which is there without a connection too. Until it has come the card shows what it had before,
 * or `builtIn`, which the build brings along.
 */
export function useCardPicture(address?: string | null, builtIn?: string): string | undefined {
  const isRemote = isWebAddress(address)
  const copy = useBlobImageFile(isRemote ? (address ?? undefined) : undefined, true) as { uri: string } | undefined
  const picture = isRemote ? copy?.uri : (address ?? undefined)
  const [last, setLast] = useState(picture ?? builtIn)
  if (picture && picture !== last) setLast(picture)
  return picture ?? (address ? last : undefined)
}
