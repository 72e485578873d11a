import { useZuActivePalette } from '@core/brand/palettes'
import { Info } from 'phosphor-react-native/src/icons/Info'
import { View } from 'react-native'
import { ZuText, type ZuTextProps } from './ZuText'

/** Says under a field or button what went wrong with it. */
export function FailedState({ text }: { text: ZuTextProps }) {
  const { canvas, error } = useZuActivePalette()
  return (
    <View accessibilityRole="alert" className="flex-row gap-2">
      <Info size={20} weight="fill" color={error} />
      <ZuText on={canvas} {...text} style={{ flex: 1 }} />
    </View>
  )
}
