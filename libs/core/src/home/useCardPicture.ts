import { useBlobImageFile } from '@core/state/content/useBlob'
import { isWebAddress } from '@core/ui/ways/isWebAddress'
import type { PictureSource } from '@widgets/RemotePicture'

/** A card's picture from the phone's own copy, which is there without a connection too. One that the build brings along needs none. */
export function useCardPicture(address?: string | null): PictureSource | undefined {
  const isRemote = isWebAddress(address)
  const copy = useBlobImageFile(isRemote ? (address ?? undefined) : undefined, true) as PictureSource | undefined
  return isRemote ? copy : (address ?? undefined)
}
