import { ZuText, type ZuTextProps } from '@core/ui/ZuText'
import { hasAppSettings, openAppSettings } from '@device/external'
import { CameraIcon } from 'phosphor-react-native/src/icons/Camera'
import { CameraSlashIcon } from 'phosphor-react-native/src/icons/CameraSlash'
import { type ReactNode, useState } from 'react'
import { View } from 'react-native'
import { ScanButton } from './ScanButton'
import { ScanNotice } from './ScanNotice'
import { useCameraPermission } from './useCameraPermission'

type CameraGateProps = {
  /** shown while the system can still ask for the permission; the button does that */
  askable: { message: ZuTextProps; button: ZuTextProps }
  /** shown when only the phone's settings can change the permission; the button opens them. Browsers show a hint without a button */
  refused: { message: ZuTextProps; button: ZuTextProps }
  /** shown if there is no camera or it does not start */
  unavailable: ZuTextProps[]
  waitingClassName: string
  noticeClassName: string
  buttonClassName: string
  buttonColour?: string
  /** colour of the circle behind the icon */
  circleColour?: string
  /** shown below each message: other actions, such as choosing an existing photo */
  alternatives?: ReactNode
  /** renders the camera view, which calls `fail` if the camera does not start */
  children: (fail: () => void) => ReactNode
}

const browserHint = 'Camera access is turned off. Allow the camera for this page in your browser, then load it again.'

/**
 * Renders the camera view once the guest has allowed the camera. The system asks for the permission when they press the button, not before.
 */
export function CameraGate({ askable, refused, unavailable, alternatives, children, ...look }: CameraGateProps) {
  const { permission, ask } = useCameraPermission()
  const [hasFailed, setFailed] = useState(false)
  if (!permission) return <View className={look.waitingClassName} />
  if (permission === 'granted' && !hasFailed) return children(() => setFailed(true))

  const notice = { className: look.noticeClassName, colour: look.circleColour }
  if (permission === 'granted' || permission === 'unavailable') {
    return (
      <ScanNotice {...notice} Icon={CameraSlashIcon}>
        {unavailable.map((text) => (
          <ZuText key={text.element} {...text} />
        ))}
        {alternatives}
      </ScanNotice>
    )
  }

  const [{ message, button }, onPress] = permission === 'askable' ? [askable, ask] : [refused, openAppSettings]
  const needsBrowserSettings = permission === 'refused' && !hasAppSettings
  return (
    <ScanNotice {...notice} Icon={CameraIcon}>
      <ZuText {...message} {...(needsBrowserSettings && { text: browserHint })} />
      {!needsBrowserSettings && <ScanButton className={look.buttonClassName} colour={look.buttonColour} text={button} onPress={onPress} />}
      {alternatives}
    </ScanNotice>
  )
}
