import { useZuActivePalette } from '@core/brand/palettes'
import type { useLook } from '@core/brand/useLook'
import { iconColourOn } from '@core/ui/iconColourOn'
import { ZuText } from '@core/ui/ZuText'
import { Pressable } from '@widgets/Pressable'
import { useFontScale } from '@widgets/useFontScale'
import { CalendarBlankIcon } from 'phosphor-react-native/src/icons/CalendarBlank'
import { EqualsIcon } from 'phosphor-react-native/src/icons/Equals'
import { MapPinIcon } from 'phosphor-react-native/src/icons/MapPin'
import { View } from 'react-native'
import type { PlanItemCardProps } from './PlanItemCard'
import type { planItemCardColours, planItemCardVariants } from './planLooks'
import { formatPlanScheduleRail } from './planSchedule'

export type CardLook = ReturnType<typeof useLook<typeof planItemCardColours, typeof planItemCardVariants>>

type PlanScheduleRailProps = CardLook &
  Pick<PlanItemCardProps, 'item' | 'now' | 'isDragging' | 'onDragStart' | 'onMoveUp' | 'onMoveDown' | 'place'> & {
    /** the brand's text for "Today" */
    today: string
  }

type KeyPress = { key?: string; preventDefault(): void }

/** The time of an item, and the handle for moving it: by dragging, with the arrow keys or with a screen reader. */
export function PlanScheduleRail({
  item,
  now,
  colours,
  classes,
  today,
  isDragging,
  onDragStart,
  onMoveUp,
  onMoveDown,
  place,
}: PlanScheduleRailProps) {
  const { textPrimary } = useZuActivePalette()
  const width = 56 * useFontScale()
  const rail = formatPlanScheduleRail(item.scheduleStart, now)
  const surface = (isDragging ? colours.scheduleRailBackgroundDragging : colours.scheduleRailBackground) ?? '#F2F2F2'
  const when = rail && `${rail.isToday ? 'today' : rail.day} at ${rail.time} ${rail.meridiem}`
  const label = when ? `Scheduled ${when}` : 'No scheduled time'
  const Icon = item.type === 'poi' ? MapPinIcon : CalendarBlankIcon
  const line = (element: string, text: string) => <ZuText component="Plan" element={element} text={text} numberOfLines={1} on={surface} />
  // browsers do not support accessibility actions: their screen readers send arrow keys instead
  const keys: object = {
    tabIndex: 0,
    onKeyDown(press: KeyPress) {
      const move = press.key === 'ArrowUp' ? onMoveUp : press.key === 'ArrowDown' ? onMoveDown : undefined
      if (!move) return
      press.preventDefault()
      move()
    },
  }
  return (
    <Pressable
      {...keys}
      accessibilityRole="adjustable"
      accessibilityLabel={label}
      accessibilityHint="Drag up or down to reorder this item"
      aria-valuemin={1}
      aria-valuemax={place.count}
      aria-valuenow={place.position}
      aria-valuetext={`${place.position} of ${place.count}`}
      accessibilityActions={[
        { name: 'increment', label: 'Move down' },
        { name: 'decrement', label: 'Move up' },
      ]}
      onAccessibilityAction={({ nativeEvent: { actionName } }) => (actionName === 'increment' ? onMoveDown : onMoveUp)?.()}
      onPressIn={onDragStart}
      className={`${classes.scheduleRail()} touch-none select-none`}
      style={{ width, backgroundColor: surface, borderColor: colours.scheduleRailBorder }}
    >
      <View className={classes.scheduleRailContent()}>
        {rail ? (
          <>
            {line('cardScheduleDay', rail.isToday ? today : rail.day)}
            {line('cardScheduleTime', rail.time)}
            {line('cardScheduleMeridiem', rail.meridiem)}
          </>
        ) : (
          <>
            <Icon size={20} weight="fill" color={iconColourOn(surface, colours.scheduleAnytimeIcon ?? textPrimary, textPrimary)} />
            <ZuText component="Plan" element="cardScheduleAnytime" textId="PlanAnytime" numberOfLines={1} on={surface} />
          </>
        )}
      </View>
      <View className={classes.dragHandle()}>
        <EqualsIcon size={14} weight="bold" color={iconColourOn(surface, colours.dragHandleIcon ?? textPrimary, textPrimary)} />
      </View>
    </Pressable>
  )
}
