import { type LookProps, useLook } from '@core/brand/useLook'
import { PressableScale } from '@widgets/PressableScale'
import { ScalableText, tightFontScale } from '@widgets/ScalableText'
import type { ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { countedFabColours, countedFabVariants } from './countedFabLook'
import { iconColourOn, textColourOn } from './iconColourOn'

export type CountedFabProps = LookProps<typeof countedFabColours, typeof countedFabVariants> & {
  /** the guest has scrolled, so that cards may be under the button: it gets a background circle */
  scrolledPastThreshold?: boolean
  style?: StyleProp<ViewStyle>
}

type FabContent = {
  testID: string
  label: string
  icon: (colour: string | undefined) => ReactNode
  /** 0 hides the badge */
  count: number
  disabled?: boolean
  onPress: () => void
}

/** Floating button on a home screen, with a count badge. */
export function CountedFab({
  testID,
  label,
  icon,
  count,
  disabled,
  onPress,
  scrolledPastThreshold = false,
  style,
  ...look
}: CountedFabProps & FabContent) {
  const { colours, classes } = useLook(look, countedFabColours, countedFabVariants)
  const { circleBackground = '#000000', iconScrolled = '#FFFFFF', badgeBackground = '#000000', badgeText = '#FFFFFF' } = colours
  const foreground = scrolledPastThreshold ? iconColourOn(circleBackground, iconScrolled) : colours.icon
  // separates the badge from the circle: most brands use the same colour for both
  const ring = scrolledPastThreshold ? `0 0 0 1.5px ${foreground}` : undefined
  const top = Math.max(scrolledPastThreshold ? 46 : 48, useSafeAreaInsets().top + 4)
  return (
    <PressableScale
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={label}
      disabled={disabled}
      onPress={onPress}
      className={classes.base()}
      style={[{ top }, style]}
    >
      <View className={classes.iconContainer()}>
        {scrolledPastThreshold && (
          <View
            testID="circle-background"
            className={classes.circleBackground()}
            style={{ backgroundColor: circleBackground, elevation: 4 }}
          />
        )}
        <View style={{ marginTop: -4, elevation: 5 }}>{icon(foreground)}</View>
        {count > 0 && (
          <View className={classes.badge()} style={{ backgroundColor: badgeBackground, elevation: 6, boxShadow: ring }}>
            <ScalableText
              maxFontSizeMultiplier={tightFontScale}
              className={classes.badgeText()}
              style={{ color: textColourOn(badgeBackground, badgeText) }}
            >
              {count > 9 ? '9+' : count}
            </ScalableText>
          </View>
        )}
      </View>
    </PressableScale>
  )
}
