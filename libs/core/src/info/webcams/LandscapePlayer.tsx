import { PressableScale } from '@widgets/PressableScale'
import { ArrowClockwiseIcon } from 'phosphor-react-native/src/icons/ArrowClockwise'
import { XIcon } from 'phosphor-react-native/src/icons/X'
import type { ComponentProps } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Player } from './Player'

type LandscapePlayerProps = {
  /** a new value restarts the player */
  playerKey: string
  player: ComponentProps<typeof Player>
  onRefresh: () => void
  onClose: () => void
}

/** A webcam in full screen, for phones in landscape. */
export function LandscapePlayer({ playerKey, player, onRefresh, onClose }: LandscapePlayerProps) {
  const { left, right, bottom } = useSafeAreaInsets()
  const buttons = [
    { label: 'Close', Icon: XIcon, onPress: onClose, place: { left: left + 16 } },
    { label: 'Refresh', Icon: ArrowClockwiseIcon, onPress: onRefresh, place: { right: right + 16 } },
  ]
  return (
    <View className="flex-1 bg-black">
      <Player key={playerKey} {...player} bgColor="#000000" fullscreen />
      {buttons.map(({ label, Icon, onPress, place }) => (
        <PressableScale
          key={label}
          accessibilityRole="button"
          accessibilityLabel={label}
          onPress={onPress}
          className="absolute h-11 w-11 items-center justify-center rounded-full bg-black/50"
          style={{ ...place, bottom: bottom + 16 }}
        >
          <Icon size={20} weight="bold" color="#FFFFFF" />
        </PressableScale>
      ))}
    </View>
  )
}
