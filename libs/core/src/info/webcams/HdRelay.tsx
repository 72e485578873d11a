import { Page } from '@device/page'
import { useState } from 'react'
import { buildHtmlPage, toScriptLiteral } from './buildHtmlPage'
import { extractCameraId } from './detectUrlType'
import { PlayerBox, PlayerNotice } from './PlayerBox'

/** URL of the service that relays webcams, without a trailing slash. Optional. */
const relayUrl = process.env.EXPO_PUBLIC_CAMERA_RELAY_URL ?? ''

const black = '#000000'

const relayPage = (cameraId: string) =>
  buildHtmlPage({
    background: black,
    body: '<div id="stage"></div><p id="error" hidden>Unable to load camera stream</p>',
    scripts: [
      `var script = document.createElement('script')
      script.src = ${toScriptLiteral(`${relayUrl}/js/hdrelay.js`)}
      script.onerror = fail
      script.onload = function () {
        try {
          HDRelay.create({ target: 'stage', id: ${toScriptLiteral(cameraId)}, autoplay: true, controls: true })
        } catch (error) {
          fail()
        }
      }
      document.head.append(script)`,
    ],
  })

/** Plays a webcam in the relay service's own player. */
export function HdRelay({ url, fullscreen }: { url: string; fullscreen?: boolean }) {
  const [hasFailed, setFailed] = useState(!relayUrl)
  const box = { fullscreen, ratio: 4 / 3, background: black }
  if (hasFailed) return <PlayerNotice {...box} text="Unable to load camera stream" />
  return (
    <PlayerBox {...box}>
      <Page
        source={{ html: relayPage(extractCameraId(url)), baseUrl: `${relayUrl}/` }}
        isSandboxed
        playsVideo
        mixedContent
        scroll={false}
        background={black}
        onFail={() => setFailed(true)}
      />
    </PlayerBox>
  )
}
