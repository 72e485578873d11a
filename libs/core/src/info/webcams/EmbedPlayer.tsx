import { Page, pagesAreWatched } from '@device/page'
import { isWebAddress } from '@widgets/isWebAddress'
import { PlayerBox, PlayerNotice } from './PlayerBox'
import { toYouTubeEmbedUrl, watchPage, watchPageAgent, watchPageScript, youtubeId } from './youtube'

type EmbedPlayerProps = { url: string; fullscreen?: boolean; bgColor?: string }

/** Plays a webcam that has its own web page. */
export function EmbedPlayer({ url, fullscreen, bgColor }: EmbedPlayerProps) {
  const background = bgColor || '#000'
  const page = toYouTubeEmbedUrl(url)
  if (!isWebAddress(page)) return <PlayerNotice text="Invalid webcam URL" fullscreen={fullscreen} background={background} />

  const video = youtubeId(url)
  return (
    <PlayerBox fullscreen={fullscreen} background={background}>
      {video && pagesAreWatched ? (
        <Page
          source={{ uri: watchPage(video) }}
          userAgent={watchPageAgent}
          scriptAfter={watchPageScript}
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
