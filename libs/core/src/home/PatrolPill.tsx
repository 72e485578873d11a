import { useNavigation } from '@react-navigation/native'
import { PressableScale } from '@widgets/PressableScale'
import type { ComponentType } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import Svg, { Path, Rect } from 'react-native-svg'

type PillIconProps = { width: number; height: number; style?: StyleProp<ViewStyle> }

const PatrolPillIcon = ({ style, ...size }: PillIconProps) => (
  <Svg {...size} viewBox="0 0 100 36" style={style}>
    <Rect width={100} height={36} rx={18} fill="#FFFFFF" />
    <Path d="M58 9h8v5h5v8h-5v5h-8v-5h-5v-8h5z" fill="#B91C1C" />
  </Svg>
)

type PatrolPillProps = { onPress?: () => void; PillIcon?: ComponentType<PillIconProps>; shadowColour?: string }

/** Opens the ski patrol screen, from the edge of a ski venue's home screen. */
export function PatrolPill({ onPress, PillIcon = PatrolPillIcon, shadowColour = '#000' }: PatrolPillProps) {
  const navigation = useNavigation()
  const { top } = useSafeAreaInsets()
  const shadow = { shadowColor: shadowColour, shadowOpacity: 0.1, shadowRadius: 2, shadowOffset: { width: 0, height: 1 } }
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel="Ski patrol"
      hitSlop={4}
      onPress={onPress ?? (() => navigation.navigate('PatrolScreen'))}
      style={{ position: 'absolute', zIndex: 40, top: top + 8, left: -28 }}
    >
      <PillIcon width={100} height={36} style={shadow} />
    </PressableScale>
  )
}
