/*
 * Draws a checkbox and a remove button for one plan item. Neither changes anything itself: the
 * parent owns `completed` and reacts to the two callbacks. The icon colours are computed against
 * the background that each icon really sits on, which is why the card's colour is passed in as
 * `surface`.
 */
import { useZuActivePalette } from '@core/brand/palettes'
import { iconColourOn } from '@core/ui/iconColourOn'
import { PressableScale } from '@widgets/PressableScale'
import { CheckIcon } from 'phosphor-react-native/src/icons/Check'
import { XIcon } from 'phosphor-react-native/src/icons/X'
import { View } from 'react-native'
import type { CardLook } from './PlanScheduleRail'

type PlanItemActionsProps = CardLook & {
  completed: boolean
  /** background colour of the card */
  surface: string
  /**
   * Called without the new value, so the parent has to flip `completed` itself.
   */
  onToggleComplete: () => void
  onRemove: () => void
}

/** Buttons for completing an item and removing it from the plan. */
export function PlanItemActions({ completed, surface, onToggleComplete, onRemove, colours, classes }: PlanItemActionsProps) {
  const { textPrimary } = useZuActivePalette()
  // Picks the three checkbox colours together, so that they can't mix states. If the chosen
  // background is undefined, the card shows through, and the check colour is computed against the
  // card's `surface` instead.
  const complete = completed
    ? { surface: colours.completeButtonBackground, border: colours.completeButtonBorder, check: colours.completeCheckIcon }
    : { surface: colours.incompleteButtonBackground, border: colours.incompleteButtonBorder, check: colours.incompleteCheckIcon }
  // The touch areas are widened unevenly: the checkbox gets nothing extra at the bottom and the
  // remove button nothing at the top, so neither grows towards the other when they are stacked.
  // The remove button has only a border, so its icon is always matched to the card.
  return (
    <View className={classes.actions()}>
      <PressableScale
        accessibilityRole="checkbox"
        aria-checked={completed}
        accessibilityLabel={completed ? 'Mark as incomplete' : 'Mark as complete'}
        hitSlop={{ top: 4, left: 4, right: 8 }}
        onPress={onToggleComplete}
        className={classes.completeButton()}
        style={{ backgroundColor: complete.surface, borderColor: complete.border }}
      >
        <CheckIcon size={18} weight="bold" color={iconColourOn(complete.surface ?? surface, complete.check ?? textPrimary, textPrimary)} />
      </PressableScale>
      <PressableScale
        accessibilityRole="button"
        accessibilityLabel="Remove from plan"
        hitSlop={{ bottom: 8, left: 12, right: 12 }}
        onPress={onRemove}
        className={classes.removeButton()}
        style={{ borderColor: colours.removeBorder }}
      >
        <XIcon size={10} weight="bold" color={iconColourOn(surface, colours.removeIcon ?? textPrimary, textPrimary)} />
      </PressableScale>
    </View>
  )
}
