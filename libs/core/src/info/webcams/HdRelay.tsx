import { Page } from '@device/page'
import { useState } from 'react'
import { extractCameraId } from './detectUrlType'
import { ownPage, quoted } from './ownPage'
import { PlayerBox, PlayerNotice } from './PlayerBox'

/** Site of the service that relays cameras, without a trailing slash; a build may have none. */
const relay = process.env.EXPO_PUBLIC_CAMERA_RELAY_URL ?? ''

const black = '#000000'

const relayPage = (cameraId: string) =>
  ownPage({
    background: black,
    body: '<div id="stage"></div><p id="error" hidden>Unable to load camera stream</p>',
    scripts: [
      `var script = document.createElement('script')
      script.src = ${quoted(`${relay}/js/hdrelay.js`)}
      script.onerror = fail
      script.onload = function () {
        try {
          HDRelay.create({ target: 'stage', id: ${quoted(cameraId)}, autoplay: true, controls: true })
        } catch (error) {
          fail()
        }
      }
      document.head.append(script)`,
    ],
  })

/** A camera that the relay's own player shows. */
export function HdRelay({ url, fullscreen }: { url: string; fullscreen?: boolean }) {
  const [hasFailed, setFailed] = useState(!relay)
  const box = { fullscreen, ratio: 4 / 3, background: black }
  if (hasFailed) return <PlayerNotice {...box} text="Unable to load camera stream" />
  return (
    <PlayerBox {...box}>
      <Page
        source={{ html: relayPage(extractCameraId(url)), baseUrl: `${relay}/` }}
        runsForeignScripts
        playsVideo
        mixedContent
        scroll={false}
        background={black}
        onFail={() => setFailed(true)}
      />
    </PlayerBox>
  )
}
