/*
 * Lists the shows of a place in a bordered box, with their start times as pills and the next one
 * highlighted. A long list starts collapsed, and a toggle switches it to a scrolling list of all
 * shows. Whether it is expanded is the only state kept here. What is in the plan is asked of the
 * host on each render, and presses on a show or its plan button go to the host with the event's
 * id.
 */
import { PressableScale } from '@widgets/PressableScale'
import { ScalableText } from '@widgets/ScalableText'
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { fontOf } from '../look/fontOf'
import type { PoiColours } from '../look/PoiColours'
import type { PoiTextStyles } from '../look/PoiTextStyles'
import { useResponsiveLayout } from '../look/useResponsiveLayout'
import { formatScheduleTime } from '../shows/formatScheduleTime'
import type { PoiEventsForPoi } from '../shows/getEventsForPoi'
import type { GuestPlan } from './PoiPopupProps'

/** How many shows are visible before the guest expands the list. */
const collapsedCount = 4

/**
 * Everything except the events is passed on unchanged to each row.
 */
type ShowsProps = {
  events: PoiEventsForPoi[]
  colours: PoiColours
  text: PoiTextStyles
  plan?: GuestPlan
  onOpenEvent?: (eventId: string) => void
}

/** The shows at the place today. */
export function PopupShows({ events, ...props }: ShowsProps) {
  const { colours, text } = props
  const { isWide } = useResponsiveLayout()
  const [isExpanded, setExpanded] = useState(false)
  // Four shows fit without a toggle, and the fifth brings it in.
  const isLong = events.length > collapsedCount
  // With six shows, the collapsed list has rows for the first four, while the header and the
  // toggle still say six. The first row is marked because it has no divider above it.
  const rows = (isExpanded ? events : events.slice(0, collapsedCount)).map((entry, index) => (
    <Show key={entry.event.id} {...props} entry={entry} isFirst={index === 0} />
  ))
  // The expanded list scrolls inside the popup's own scroll view, so Android needs nested
  // scrolling turned on for it. The collapsed rows need no scroll view, as there are at most four.
  return (
    <View style={styles.block}>
      <ScalableText accessibilityRole="header" style={[text.eyebrow, { color: colours.primaryText }, isWide && { fontSize: 11 }]}>
        {`Today · ${events.length} ${events.length === 1 ? 'show' : 'shows'}`}
      </ScalableText>
      <View style={[styles.box, { borderColor: colours.divider }]}>
        {isExpanded ? (
          <ScrollView nestedScrollEnabled style={styles.scroll}>
            {rows}
          </ScrollView>
        ) : (
          rows
        )}
      </View>
      {isLong && (
        <PressableScale
          accessibilityRole="button"
          accessibilityLabel={isExpanded ? 'Show fewer events' : `Show all ${events.length} events`}
          onPress={() => setExpanded(!isExpanded)}
          style={styles.toggle}
        >
          <ScalableText maxFontSizeMultiplier={0} style={[fontOf(text.bodyMedium), { color: colours.link, fontSize: 13 }]}>
            {isExpanded ? 'Show fewer' : `Show all ${events.length} shows`}
          </ScalableText>
        </PressableScale>
      )}
    </View>
  )
}

type ShowProps = Omit<ShowsProps, 'events'> & { entry: PoiEventsForPoi; isFirst: boolean }

function Show({ entry: { event, schedules, nextSchedule }, isFirst, colours, text, plan, onOpenEvent }: ShowProps) {
  const { pillBgBlue, pillTextBlue, pillBgGray, pillTextGray } = colours
  // The plan button sits beside the pressable area and not inside it, so adding a show to the plan
  // does not open it as well. The set removes repeated start times, which would give duplicate
  // keys: starts at 10:00, 10:00 and 14:00 become two pills, in the order they first appear.
  return (
    <View style={[styles.row, !isFirst && { borderTopWidth: StyleSheet.hairlineWidth, borderColor: colours.divider }]}>
      <PressableScale accessibilityRole="button" pressedOpacity={0.9} onPress={() => onOpenEvent?.(event.id)} style={styles.show}>
        <ScalableText numberOfLines={1} style={[text.bodyMedium, { color: colours.primaryText }]}>
          {event.title || event.name}
        </ScalableText>
        <View style={styles.times}>
          {[...new Set(schedules.map(({ start }) => start))].map((start) => {
            // The match is by start time, so it still works when several schedules that start
            // together have been merged into one pill. Without a next schedule, no pill is
            // highlighted.
            const isNext = start === nextSchedule?.start
            return (
              <View key={start} style={[styles.time, { backgroundColor: isNext ? pillBgBlue : pillBgGray }]}>
                <ScalableText
                  maxFontSizeMultiplier={0}
                  style={[fontOf(isNext ? text.bodyMedium : text.body), styles.clock, { color: isNext ? pillTextBlue : pillTextGray }]}
                >
                  {formatScheduleTime(start)}
                </ScalableText>
              </View>
            )
          })}
        </View>
      </PressableScale>
      {plan?.onAddToPlan && <PlanToggle plan={plan} eventId={event.id} title={event.title || 'event'} colours={colours} text={text} />}
    </View>
  )
}

type PlanToggleProps = { plan: GuestPlan; eventId: string; title: string; colours: PoiColours; text: PoiTextStyles }

/**
 * Rendered only if the host can add to the plan. Removing is optional, and without that callback a
 * press on a show already in the plan does nothing.
 */
function PlanToggle({ plan, eventId, title, colours: { pillTextGreen, canvas, link }, text }: PlanToggleProps) {
  // Nothing is stored here, so the mark changes only when the host renders again with a new
  // answer. The kind goes along with the id in each call, which lets the host tell an event from a
  // place with the same id.
  const isInPlan = plan.isInPlan('event', eventId)
  // Both looks set a border colour, because the border is there in both states and keeps the
  // button the same size.
  const look = isInPlan ? { backgroundColor: pillTextGreen, borderColor: pillTextGreen } : { borderColor: link }
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={isInPlan ? `Remove ${title} from plan` : `Add ${title} to plan`}
      aria-selected={isInPlan}
      hitSlop={8}
      onPress={() => (isInPlan ? plan.onRemoveFromPlan : plan.onAddToPlan)?.('event', eventId)}
      style={[styles.mark, look]}
    >
      <ScalableText maxFontSizeMultiplier={1.4} style={[fontOf(text.bodyBold), { color: isInPlan ? canvas : link }]}>
        {isInPlan ? '✓' : '+'}
      </ScalableText>
    </PressableScale>
  )
}

/**
 * The box clips its rows to the rounded corners. The plan button is 28 wide and its hit slop adds
 * 8 on each side, which makes 44, the same as the minimum height of the toggle.
 */
const styles = StyleSheet.create({
  block: { gap: 8, paddingHorizontal: 16 },
  box: { borderWidth: StyleSheet.hairlineWidth, borderRadius: 10, overflow: 'hidden' },
  scroll: { maxHeight: 240 },
  row: { flexDirection: 'row', alignItems: 'center', paddingRight: 12 },
  show: { flex: 1, gap: 6, paddingVertical: 10, paddingLeft: 12 },
  times: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  time: { paddingHorizontal: 8, paddingVertical: 3, borderRadius: 100 },
  clock: { fontSize: 10, fontVariant: ['tabular-nums'] },
  toggle: { minHeight: 44, justifyContent: 'center', alignSelf: 'flex-start' },
  mark: { width: 28, height: 28, alignItems: 'center', justifyContent: 'center', borderRadius: 14, borderWidth: 1 },
})
