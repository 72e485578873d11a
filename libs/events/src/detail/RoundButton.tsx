import { firstReadableColour } from '@widgets/contrast'
import { PressableScale } from '@widgets/PressableScale'
import type { IconProps } from 'phosphor-react-native'
import type { ComponentType } from 'react'

type RoundButtonProps = {
  label: string
  Icon: ComponentType<IconProps>
  size: number
  background: string
  colour: string
  onPress: () => void
}

/** A round button for the bottom edge of an image. */
export const RoundButton = ({ label, Icon, size, background, colour, onPress }: RoundButtonProps) => (
  <PressableScale
    accessibilityRole="button"
    accessibilityLabel={label}
    hitSlop={8}
    onPress={onPress}
    style={{
      width: size,
      height: size,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: size / 2,
      backgroundColor: background,
      boxShadow: '0 2px 8px rgba(0, 0, 0, 0.16)',
    }}
  >
    <Icon size={24} color={firstReadableColour(background, 3, [colour])} />
  </PressableScale>
)
