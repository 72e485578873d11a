import { useZuActivePalette } from '@core/brand/palettes'
import { getCanvasStepShade } from '@widgets/getCanvasStepShade'
import { WifiSlash } from 'phosphor-react-native/src/icons/WifiSlash'
import { View } from 'react-native'
import { iconColourOn } from './iconColourOn'
import { ZuText, type ZuTextProps } from './ZuText'

/** Shown while offline, in place of a section that needs a connection. */
export function OfflineState({ text }: { text: ZuTextProps }) {
  const { primary, tertiary, canvas } = useZuActivePalette()
  return (
    <View className="min-h-[88px] flex-row items-center gap-4 rounded-2xl p-4" style={{ backgroundColor: getCanvasStepShade(canvas, 1) }}>
      <View className="w-11 h-11 items-center justify-center rounded-full bg-white">
        <WifiSlash size={24} color={iconColourOn('#FFFFFF', primary, tertiary)} />
      </View>
      <ZuText {...text} style={{ flex: 1 }} />
    </View>
  )
}
