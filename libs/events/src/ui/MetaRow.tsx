import { Words } from '@widgets/Words'
import { StyleSheet, View } from 'react-native'
import { attributeText } from '../attributeValueLabel'
import type { EventWithSchedules } from '../EventWithSchedules'
import { firstEventAttribute, formatDurationMinutes, getEventDurationMinutes, isEventLive, shouldShowArriveEarly } from '../eventFacts'
import { type EventColours, LIVE_DOT_COLOR } from '../look/eventColours'
import type { EventTextStyles } from '../look/eventTextStyles'
import { faceOf } from '../look/faceOf'
import { inkOn } from '../look/inkOn'
import { useNow } from '../times/now'
import { nextScheduleLabel } from '../times/scheduleLabels'
import type { TimeZoneMode } from '../times/wallClock'
import { LiveDot } from './LiveDot'
import { MetaDot } from './MetaDot'
import { Pill } from './Pill'

type MetaRowProps = { event: EventWithSchedules; colours: EventColours; textStyles: EventTextStyles; timeZoneMode?: TimeZoneMode }

/** What a guest asks first: when, for how long, and what else to know. */
export function MetaRow({ event, colours, textStyles, timeZoneMode }: MetaRowProps) {
  const now = useNow()
  const isLive = isEventLive(event, now.getTime())
  const label = nextScheduleLabel(event, now, timeZoneMode)
  const minutes = getEventDurationMinutes(event)
  const attribute = firstEventAttribute(event)
  const plain = [styles.text, faceOf(textStyles.cardMeta), { color: colours.secondaryText }]

  const isEarly = shouldShowArriveEarly(event)
  if (!isLive && !label && !minutes && !isEarly && !attribute) return null
  return (
    <View style={styles.row}>
      {isLive && <LiveDot />}
      {label && (
        <Words numberOfLines={1} style={isLive ? [styles.text, faceOf(textStyles.cardTitle), { color: LIVE_DOT_COLOR }] : plain}>
          {label}
        </Words>
      )}
      {minutes && <Fact text={formatDurationMinutes(minutes)} style={plain} colour={colours.secondaryText} />}
      {isEarly && (
        <Pill
          label="Arrive early"
          colour={inkOn(colours.highlight, colours.canvas, colours.primaryText)}
          face={{ ...faceOf(textStyles.cardMeta), fontSize: 11, letterSpacing: 0.3 }}
          style={{ backgroundColor: colours.highlight }}
        />
      )}
      {attribute && <Fact text={attributeText(attribute)} style={plain} colour={colours.secondaryText} />}
    </View>
  )
}

type FactProps = { text: string; style: object[]; colour: string }

/** The dot does not stay behind at the end of a line. */
const Fact = ({ text, style, colour }: FactProps) => (
  <View style={styles.fact}>
    <MetaDot color={colour} />
    <Words style={style}>{text}</Words>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 6, maxWidth: '100%' },
  text: { flexShrink: 1, fontSize: 13, lineHeight: 18 },
})
