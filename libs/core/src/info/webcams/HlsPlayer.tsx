import { Page } from '@device/page'
import { isWebAddress } from '@widgets/isWebAddress'
import { Loader } from '@widgets/Loader'
import { View } from 'react-native'
import { ownPage, quoted } from './ownPage'
import { PlayerBox, PlayerNotice } from './PlayerBox'
import { usePlayerFiles } from './usePlayerFiles'

const play = (url: string, poster: string) => `
var video = document.getElementById('stage')
video.poster = ${quoted(poster)}
var start = function () { video.play().catch(function () {}) }
var playAlone = function () {
  if (!video.canPlayType('application/vnd.apple.mpegurl')) return fail()
  video.addEventListener('loadedmetadata', start)
  video.src = ${quoted(url)}
}
video.addEventListener('error', fail)
if (window.Hls && Hls.isSupported()) {
  var hls = new Hls({ enableWorker: false, lowLatencyMode: true })
  var hasTriedAgain = false
  var leave = function (next) {
    hls.destroy()
    next()
  }
  hls.on(Hls.Events.MANIFEST_PARSED, start)
  hls.on(Hls.Events.FRAG_LOADED, function () { hasTriedAgain = false })
  hls.on(Hls.Events.ERROR, function (_, error) {
    if (!error.fatal) return
    if (error.type === Hls.ErrorTypes.MEDIA_ERROR) return hls.recoverMediaError()
    if (error.type !== Hls.ErrorTypes.NETWORK_ERROR) return leave(fail)
    // without a playlist there is nothing to load again; an iPhone may play what the library is not allowed to read
    if (!hls.levels.length) return leave(playAlone)
    // a guest without reception waits for it, a camera that is off says so
    if (hasTriedAgain && navigator.onLine) return leave(fail)
    hasTriedAgain = true
    hls.startLoad()
  })
  hls.loadSource(${quoted(url)})
  hls.attachMedia(video)
} else playAlone()`

const streamPage = (url: string, poster: string, background: string, library: string) =>
  ownPage({
    background,
    style: '#stage { object-fit: contain }',
    body: '<video id="stage" playsinline controls autoplay muted></video><p id="error" hidden>Failed to load video stream</p>',
    scripts: [library, play(url, poster)],
  })

type HlsPlayerProps = {
  url: string
  /** image that is shown until the video starts */
  poster?: string
  fullscreen?: boolean
  bgColor?: string
}

/** Plays a webcam with an HLS stream. */
export function HlsPlayer({ url, poster = '', fullscreen, bgColor }: HlsPlayerProps) {
  const background = bgColor || '#000'
  const files = usePlayerFiles('hls.js')
  if (!isWebAddress(url)) return <PlayerNotice text="Invalid webcam URL" fullscreen={fullscreen} background={background} />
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
