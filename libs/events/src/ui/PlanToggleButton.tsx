import { PressableScale } from '@widgets/PressableScale'
import { Path, Svg } from 'react-native-svg'
import type { EventWithSchedules } from '../EventWithSchedules'
import { PLAN_ADDED_GREEN } from '../look/eventColours'
import { type EventPlanCallbacks, planItemId } from '../planItem'

type PlanToggleButtonProps = {
  event: Pick<EventWithSchedules, 'id'>
  plan?: EventPlanCallbacks
  linkColor: string
  onPrimaryColor: string
  /** set this if the button lies on a card that can be pressed, too */
  stopPropagation?: boolean
  /** the start of a single showing; without it, the button adds the whole event */
  scheduleStart?: string
}

/** Adds an event, or one showing of it, to the guest's plan, or removes it again. */
export function PlanToggleButton({ event, plan, linkColor, onPrimaryColor, stopPropagation, scheduleStart }: PlanToggleButtonProps) {
  if (!plan?.onAddToPlan) return null
  const itemId = planItemId(event.id, scheduleStart)
  const isAdded = plan.isInPlan?.('event', itemId) ?? false
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={isAdded ? 'Remove from my plan' : 'Add to my plan'}
      aria-selected={isAdded}
      hitSlop={8}
      onPress={(press) => {
        if (stopPropagation) press.stopPropagation()
        if (isAdded) plan.onRemoveFromPlan?.('event', itemId)
        else plan.onAddToPlan?.('event', itemId)
      }}
      style={{
        flexShrink: 0,
        width: 36,
        height: 36,
        alignItems: 'center',
        justifyContent: 'center',
        borderWidth: 2,
        borderRadius: 18,
        borderColor: isAdded ? PLAN_ADDED_GREEN : linkColor,
        backgroundColor: isAdded ? PLAN_ADDED_GREEN : undefined,
      }}
    >
      <Svg width={22} height={22} viewBox="0 0 24 24">
        <Path
          d={isAdded ? 'M4 12l6 6L20 7' : 'M12 5v14M5 12h14'}
          fill="none"
          stroke={isAdded ? onPrimaryColor : linkColor}
          strokeWidth={3}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    </PressableScale>
  )
}
