/*
 * Draws one tab of the floating bar: an icon or the guest's avatar, with an optional label below.
 * Focus shows in the filled icon, its larger size and the bold label, while the caller picks the
 * matching colour and handles the presses.
 */
import type { TabBarEntry } from '@core/brand/tabBarConfig'
import { useCardImage } from '@core/home/useCardImage'
import { useResolvedUserAvatar } from '@core/profile/avatar/useResolvedUserAvatar'
import { PressableScale } from '@widgets/PressableScale'
import { ScalableText, tightFontScale } from '@widgets/ScalableText'
import { View } from 'react-native'
import { FloatingProfileAvatar } from './FloatingProfileAvatar'

type FloatingTabButtonProps = {
  tab: TabBarEntry
  isFocused: boolean
  colour: string
  /** true if there is a plus button, which leaves less space for the tabs */
  isNarrow: boolean
  onPress: () => void
  onLongPress: () => void
}

export function FloatingTabButton({ tab, isFocused, colour, isNarrow, onPress, onLongPress }: FloatingTabButtonProps) {
  const { screen, label, accessibilityLabel, FilledIcon, OutlinedIcon } = tab
  const { hasAvatar, resolvedAvatarUri } = useResolvedUserAvatar()
  // Hooks must run in every button, so tabs other than Profile pass undefined instead of skipping
  // the call. Until an image is there, the normal icon is drawn.
  const avatar = useCardImage(screen === 'Profile' && hasAvatar ? resolvedAvatarUri : undefined)
  const Icon = isFocused ? FilledIcon : OutlinedIcon
  // Focus adds 4: 24 becomes 28 beside a plus button, 26 becomes 30 without one.
  const size = (isNarrow ? 24 : 26) + (isFocused ? 4 : 0)
  // Must hold the focused icon, 28 or 30, and the avatar, which is 26 wide. As the box keeps its
  // size, the label does not jump when the focus changes.
  const iconBoxSize = isNarrow ? 28 : 32

  const labelSize = isNarrow ? 'text-[10px] leading-[14px]' : 'text-[11px] leading-[14px]'
  const inactiveWeight = isNarrow ? 'font-medium' : 'font-semibold'
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      aria-selected={isFocused}
      onPress={onPress}
      onLongPress={onLongPress}
      className="h-full flex-1 items-center justify-center gap-0.5"
    >
      {/* reserves the space of the icon, which may load later */}
      <View className="items-center justify-center" style={{ width: iconBoxSize, height: iconBoxSize }}>
        {avatar ? <FloatingProfileAvatar source={avatar} ring={colour} /> : Icon && <Icon width={size} height={size} color={colour} />}
      </View>
      {label && (
        <ScalableText
          maxFontSizeMultiplier={tightFontScale}
          numberOfLines={1}
          className={`text-center ${labelSize} ${isFocused ? 'font-bold' : inactiveWeight}`}
          style={{ color: colour }}
        >
          {label}
        </ScalableText>
      )}
    </PressableScale>
  )
}
