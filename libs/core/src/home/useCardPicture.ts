import { useBlobImageFile } from '@core/state/content/useBlob'
import { isWebAddress } from '@widgets/isWebAddress'
import { useState } from 'react'

/**
 * A card's picture from the phone's own copy, which is there without a connection too. One that the build brings along needs none, and
 * stands until the configured one has come.
 */
export function useCardPicture(address?: string | null): string | undefined {
  const isRemote = isWebAddress(address)
  const copy = useBlobImageFile(isRemote ? (address ?? undefined) : undefined, true) as { uri: string } | undefined
  const picture = isRemote ? copy?.uri : (address ?? undefined)
  const [last, setLast] = useState(picture)
  if (picture && picture !== last) setLast(picture)
  return picture ?? (address ? last : undefined)
}
