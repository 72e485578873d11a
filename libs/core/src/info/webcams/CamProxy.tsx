import { isWebUrl } from '@widgets/isWebUrl'
import { RemoteImage } from '@widgets/RemoteImage'
import { setForegroundInterval } from '@widgets/setForegroundInterval'
import { useEffect, useState } from 'react'
import { PlayerBox, PlayerNotice } from './PlayerBox'
import { useImageFailure } from './useImageFailure'
import { getTimestampedUrl } from './webcamUrls'

type CamProxyProps = {
  url: string
  /** in ms */
  refreshInterval?: number
  fullscreen?: boolean
  /** shown until the first refresh */
  initialImageUrl?: string
  bgColor?: string
}

/** Shows a webcam's still image, and reloads it regularly. */
export function CamProxy({ url, refreshInterval = 60_000, fullscreen, initialImageUrl, bgColor }: CamProxyProps) {
  const background = bgColor || '#ffffff'
  const isValid = isWebUrl(url)
  const [imageUrl, setImageUrl] = useState(() => initialImageUrl || getTimestampedUrl(url))
  const [hasFailed, fail] = useImageFailure()

  useEffect(() => {
    if (!isValid || hasFailed) return
    return setForegroundInterval(() => setImageUrl(getTimestampedUrl(url)), refreshInterval)
  }, [url, refreshInterval, isValid, hasFailed])

  if (!isValid) return <PlayerNotice text="Invalid webcam URL" background={background} />
  if (hasFailed && !fullscreen) return <PlayerNotice text="Failed to load webcam image" background={background} />
  return (
    <PlayerBox fullscreen={fullscreen} background={background}>
      <RemoteImage source={imageUrl} fit="contain" placeholder={fullscreen ? 'none' : 'icon'} onFail={fail} className="flex-1" />
    </PlayerBox>
  )
}
