import { type LookProps, useLook } from '@core/brand/useLook'
import { isApplinkUrl } from '@core/ui/navigation/applinkUrl'
import { parseDeepLink } from '@core/ui/navigation/deepLinks'
import { openUrl } from '@core/ui/navigation/openUrl'
import { type HandleDeepLink, useHandleDeepLink } from '@core/ui/navigation/useHandleDeepLink'
import { useTabBarVisibilityOnFocus } from '@core/ui/tabs/tabBarVisibility'
import { ZuText } from '@core/ui/ZuText'
import { Camera, type CodeKind } from '@device/camera'
import { useIsFocused } from '@react-navigation/native'
import { Notice } from '@widgets/Notice'
import { PressableScale } from '@widgets/PressableScale'
import { useRef, useState } from 'react'
import { Platform, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { CameraGate } from './CameraGate'
import { isAllowedWebUrl } from './isAllowedWebUrl'
import { ScanButton } from './ScanButton'
import { ScannerReticle } from './ScannerReticle'
import { scanColours, scanVariants } from './scanLook'

type ScanLook = ReturnType<typeof useLook<typeof scanColours, typeof scanVariants>>

/** `follow` is undefined if the scanner must not open the code. */
type ScannedCode = { text: string; follow?: () => Promise<void> }

const codes: CodeKind[] = ['qr', 'pdf417', 'ean13', 'code128', 'aztec']

function readCode(text: string, followLink: HandleDeepLink): ScannedCode {
  if (!isApplinkUrl(text)) return { text, follow: isAllowedWebUrl(text) ? () => openUrl(text) : undefined }
  // a "WebView" link opens the web page in its `url` parameter, so that page must be allowed too
  const link = parseDeepLink(text)
  const isTrusted = link.type !== 'WebView' || isAllowedWebUrl(link.url)
  return { text, follow: isTrusted ? () => followLink(text) : undefined }
}

const textProps = (element: string, text: string) => ({ component: 'Scan', element, text })

const notices = {
  askable: {
    message: textProps('permissionMessage', 'We need camera access to scan codes.'),
    button: textProps('permissionButton', 'Allow Camera'),
  },
  refused: {
    message: textProps('permissionMessage', 'Camera access is turned off. Enable it in Settings to scan codes.'),
    button: textProps('permissionButton', 'Open Settings'),
  },
  unavailable: [
    textProps('unavailableTitle', 'Camera unavailable'),
    textProps('unavailableMessage', "We couldn't start the camera on this device. Please try again on a device with a working camera."),
  ],
}

/** Scans one code at a time and opens its link. */
export function ScanScreen(look: LookProps<typeof scanColours, typeof scanVariants>) {
  const scanLook = useLook(look, scanColours, scanVariants)
  const { colours, classes } = scanLook
  useTabBarVisibilityOnFocus({ hidden: true })
  return (
    <CameraGate
      {...notices}
      waitingClassName={classes.container()}
      noticeClassName={classes.centered()}
      buttonClassName={classes.permissionButton()}
      buttonColour={colours.permissionButton}
      circleColour={colours.reticle}
    >
      {(fail) => <Scanner {...scanLook} onFail={fail} />}
    </CameraGate>
  )
}

function Scanner({ colours, classes, onFail }: ScanLook & { onFail: () => void }) {
  const followLink = useHandleDeepLink()
  const isFocused = useIsFocused()
  const [scanned, setScanned] = useState<ScannedCode | null>(null)
  // the camera keeps reporting codes, even before the next render
  const isLocked = useRef(false)

  async function handleCode(text: string) {
    if (isLocked.current || !text) return
    isLocked.current = true
    const code = readCode(text, followLink)
    setScanned(code)
    await code.follow?.()
  }

  function scanAgain() {
    isLocked.current = false
    setScanned(null)
  }

  return (
    <View className={classes.container()}>
      <View className={classes.camera()}>{isFocused && <Camera facing="back" codes={codes} onCode={handleCode} onFail={onFail} />}</View>
      {scanned ? (
        <ResultBar colours={colours} classes={classes} scanned={scanned} onScanAgain={scanAgain} />
      ) : (
        <View className={classes.overlay()} style={{ pointerEvents: 'none' }}>
          <ScannerReticle
            className={classes.reticle()}
            lineClassName={classes.scanLine()}
            borderColour={colours.reticle}
            lineColour={colours.scanLine}
          />
          <View className={classes.hintWrap()}>
            <ZuText component="Scan" element="hint" text="Point your camera at a code" />
            <ZuText component="Scan" element="searching" text="Searching…" />
          </View>
        </View>
      )}
    </View>
  )
}

const blockedMessage = "This code isn't recognized and was not opened."

function ResultBar({ colours, classes, scanned, onScanAgain }: ScanLook & { scanned: ScannedCode; onScanAgain: () => void }) {
  const { bottom } = useSafeAreaInsets()
  const { text, follow } = scanned
  const value = <ZuText component="Scan" element="resultLabel" text={text} numberOfLines={2} />
  return (
    <Notice announcement={follow ? text : blockedMessage} className={classes.resultBar()} style={{ paddingBottom: bottom + 16 }}>
      {!follow && (
        <View className="mb-1">
          <ZuText component="Scan" element="blockedLabel" text={blockedMessage} />
        </View>
      )}
      {follow && Platform.OS === 'web' ? (
        // browsers open pages only in response to a press
        <PressableScale accessibilityRole="link" className="min-h-11 justify-center" onPress={follow}>
          {value}
        </PressableScale>
      ) : (
        value
      )}
      <ScanButton
        className={classes.actionButton()}
        colour={colours.scanAgainButton}
        text={textProps('scanAgainButton', 'Scan again')}
        onPress={onScanAgain}
      />
    </Notice>
  )
}
