import { useAppConfig } from '@core/brand/appConfig'
import { useZuActivePalette } from '@core/brand/palettes'
import { ZuText } from '@core/ui/ZuText'
import { appInfo } from '@device/appInfo'
import { useNavigation } from '@react-navigation/native'
import { Pressable } from '@widgets/Pressable'
import { useState } from 'react'
import { Image } from 'react-native'

const TAPS_TO_SETTINGS = 4

/** Name and version of the app. Four taps open the hidden settings, for support. */
export function AboutTheAppScreen() {
  const navigation = useNavigation()
  const { appIcon } = useAppConfig()
  const { canvas } = useZuActivePalette()
  const [taps, setTaps] = useState(0)
  const { name, version, build } = appInfo()

  function tap() {
    const isLast = taps + 1 === TAPS_TO_SETTINGS
    setTaps(isLast ? 0 : taps + 1)
    if (isLast) navigation.navigate('HiddenSettingsScreen')
  }

  return (
    <Pressable accessible={false} tabIndex={-1} onPress={tap} className="flex-1 items-center gap-1 bg-canvas px-4 pt-8">
      {appIcon && <Image source={appIcon} style={{ width: 60, height: 60, borderRadius: 12, marginBottom: 16 }} />}
      <ZuText component="AboutTheAppScreen" element="appText" on={canvas} text={`${name} App`} />
      <ZuText
        component="AboutTheAppScreen"
        element="versionText"
        on={canvas}
        text={`Version ${[version, build].filter(Boolean).join(' - ')}`}
      />
    </Pressable>
  )
}
