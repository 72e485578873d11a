import { canControlCrossOriginPages, Page } from '@device/page'
import { isWebUrl } from '@widgets/isWebUrl'
import { PlayerBox, PlayerNotice } from './PlayerBox'
import { toYouTubeEmbedUrl, watchPage, watchPageScript, watchPageUserAgent, youtubeId } from './youtube'

type EmbedPlayerProps = { url: string; fullscreen?: boolean; bgColor?: string }

/**
 * Plays a webcam that has its own web page. For a video, phones open the watch page, where a script hides everything else. In browsers that
 * script cannot run, and the service allows only its embed page in an iframe.
 */
export function EmbedPlayer({ url, fullscreen, bgColor }: EmbedPlayerProps) {
  const background = bgColor || '#000'
  const page = toYouTubeEmbedUrl(url)
  if (!isWebUrl(page)) return <PlayerNotice text="Invalid webcam URL" fullscreen={fullscreen} background={background} />

  const video = youtubeId(url)
  return (
    <PlayerBox fullscreen={fullscreen} background={background}>
      {video && canControlCrossOriginPages ? (
        <Page
          source={{ uri: watchPage(video) }}
          userAgent={watchPageUserAgent}
          scriptAfterLoad={watchPageScript}
          playsVideo
          scroll={false}
          background={background}
        />
      ) : (
        <Page source={{ uri: page }} playsVideo background={background} />
      )}
    </PlayerBox>
  )
}
