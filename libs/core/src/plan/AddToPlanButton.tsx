/*
 * Draws a toggle whose state lives in the parent: `isAdded` alone decides the label, the hint, the
 * colours and the icon, and a press only calls `onPress`. Colours come from the look props first,
 * with the active palette filling gaps. The icon colour is worked out last, against the final
 * surface. `usePop` supplies one animated value that drives both the opacity and the scale of the
 * icon.
 */
import { useZuActivePalette } from '@core/brand/palettes'
import { type LookProps, useFirstColour, useLook } from '@core/brand/useLook'
import { iconColourOn } from '@core/ui/iconColourOn'
import { animateTo } from '@widgets/animateTo'
import { PressableScale } from '@widgets/PressableScale'
import { PlusIcon } from 'phosphor-react-native/src/icons/Plus'
import { useEffect, useRef, useState } from 'react'
import { Animated, type StyleProp, type ViewStyle } from 'react-native'
import { FilledPlanIcon } from './FilledPlanIcon'
import { addToPlanButtonColours, addToPlanButtonVariants } from './planLooks'

type AddToPlanButtonProps = LookProps<typeof addToPlanButtonColours, typeof addToPlanButtonVariants> & {
  isAdded: boolean
  onPress: () => void
  style?: StyleProp<ViewStyle>
}

/** Adds an item to the plan or removes it. Stops the press from reaching the card around it. */
export function AddToPlanButton({ isAdded, onPress, style, ...look }: AddToPlanButtonProps) {
  const { colours, classes } = useLook(look, addToPlanButtonColours, addToPlanButtonVariants)
  const { canvas, textPrimary } = useZuActivePalette()
  const added = useFirstColour('colourPlanAddedLabel', colours.addedLabel, 'canvas') ?? canvas
  const plus = useFirstColour('colourPlanDefaultLabel', colours.defaultLabel, 'textPrimary') ?? textPrimary
  // Resolved to a definite colour here because both the background and `iconColourOn` need the
  // same value. The border has no such fallback and may stay undefined.
  const surface = (isAdded ? colours.addedBackground : colours.defaultBackground) ?? canvas
  const pop = usePop(isAdded)
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={isAdded ? 'Remove from plan' : 'Add to plan'}
      accessibilityHint={isAdded ? 'Removes this item from My Plan' : 'Adds this item to My Plan'}
      aria-selected={isAdded}
      hitSlop={4}
      onPress={(press) => {
        press.stopPropagation()
        onPress()
      }}
      className={classes.base()}
      style={[{ backgroundColor: surface, borderColor: isAdded ? colours.addedBorder : colours.defaultBorder }, style]}
    >
      <Animated.View
        testID={isAdded ? 'PlanAddedIcon' : 'PlanAddIcon'}
        style={{ opacity: pop, transform: [{ scale: pop.interpolate({ inputRange: [0, 1], outputRange: [0.75, 1] }) }] }}
      >
        {isAdded ? (
          <FilledPlanIcon width={22} height={22} color={iconColourOn(surface, added)} />
        ) : (
          <PlusIcon size={24} weight="bold" color={iconColourOn(surface, plus, textPrimary)} />
        )}
      </Animated.View>
    </PressableScale>
  )
}

/** Animates the icon when it changes, but not on the first render. */
function usePop(value: boolean) {
  // Starts at 1, so the icon is opaque and at full size on the first render. The state initialiser
  // creates the value once and keeps it across renders.
  const [pop] = useState(() => new Animated.Value(1))
  const previous = useRef(value)
  // On mount `previous` equals `value`, so nothing runs. When `isAdded` goes from false to true,
  // the value jumps to 0 (opacity 0, scale 0.75) and animates back to 1; halfway, at 0.5, the
  // scale is 0.875. A change during the animation starts again from 0, since `setValue` stops the
  // running one.
  useEffect(() => {
    if (previous.current === value) return
    previous.current = value
    pop.setValue(0)
    animateTo(pop, 1, 180).start()
  }, [pop, value])
  return pop
}
