import { Page } from '@device/page'
import { isWebUrl } from '@widgets/isWebUrl'
import { Loader } from '@widgets/Loader'
import { View } from 'react-native'
import { buildHtmlPage, toScriptLiteral } from './buildHtmlPage'
import { PlayerBox, PlayerNotice } from './PlayerBox'
import { usePlayerFiles } from './usePlayerFiles'

const playScript = (url: string, poster: string) => `
var video = document.getElementById('stage')
video.poster = ${toScriptLiteral(poster)}
var start = function () { video.play().catch(function () {}) }
var playNatively = function () {
  if (!video.canPlayType('application/vnd.apple.mpegurl')) return fail()
  video.addEventListener('loadedmetadata', start)
  video.src = ${toScriptLiteral(url)}
}
video.addEventListener('error', fail)
if (window.Hls && Hls.isSupported()) {
  var hls = new Hls({ enableWorker: false, lowLatencyMode: true })
  var hasRetried = false
  var stop = function (next) {
    hls.destroy()
    next()
  }
  hls.on(Hls.Events.MANIFEST_PARSED, start)
  hls.on(Hls.Events.FRAG_LOADED, function () { hasRetried = false })
  hls.on(Hls.Events.ERROR, function (_, error) {
    if (!error.fatal) return
    if (error.type === Hls.ErrorTypes.MEDIA_ERROR) return hls.recoverMediaError()
    if (error.type !== Hls.ErrorTypes.NETWORK_ERROR) return stop(fail)
    // without a playlist, loading again is useless; an iPhone may still play a stream that the browser does not let the library read
    if (!hls.levels.length) return stop(playNatively)
    // retry once while online, then show the error; keep trying while offline
    if (hasRetried && navigator.onLine) return stop(fail)
    hasRetried = true
    hls.startLoad()
  })
  hls.loadSource(${toScriptLiteral(url)})
  hls.attachMedia(video)
} else playNatively()`

const streamPage = (url: string, poster: string, background: string, library: string) =>
  buildHtmlPage({
    background,
    style: '#stage { object-fit: contain }',
    body: '<video id="stage" playsinline controls autoplay muted></video><p id="error" hidden>Failed to load video stream</p>',
    scripts: [library, playScript(url, poster)],
  })

type HlsPlayerProps = {
  url: string
  /** image that is shown until the video starts */
  poster?: string
  /** fills the parent view */
  fullscreen?: boolean
  bgColor?: string
}

/** Plays a webcam with an HLS stream. */
export function HlsPlayer({ url, poster = '', fullscreen, bgColor }: HlsPlayerProps) {
  const background = bgColor || '#000'
  const files = usePlayerFiles('hls.js')
  if (!isWebUrl(url)) return <PlayerNotice text="Invalid webcam URL" fullscreen={fullscreen} background={background} />
  return (
    <PlayerBox fullscreen={fullscreen} background={background}>
      {files ? (
        <Page source={{ html: streamPage(url, poster, background, files[0]) }} playsVideo background={background} />
      ) : (
        <View className="flex-1 items-center justify-center">
          <Loader colour="#808080" />
        </View>
      )}
    </PlayerBox>
  )
}
