import { ScalableText } from '@widgets/ScalableText'
import type { PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'
import { attributeText } from '../attributeValueLabel'
import type { EventWithSchedules } from '../EventWithSchedules'
import { firstEventAttribute, formatDurationMinutes, getEventDurationMinutes, isEventLive, shouldShowArriveEarly } from '../eventFacts'
import { type EventColours, LIVE_DOT_COLOR } from '../look/eventColours'
import type { EventTextStyles } from '../look/eventTextStyles'
import { fontOf } from '../look/fontOf'
import { readableColour } from '../look/readableColour'
import { useNow } from '../times/now'
import { nextScheduleLabel } from '../times/scheduleLabels'
import type { TimeZoneMode } from '../times/wallClock'
import { LiveDot } from './LiveDot'
import { MetaDot } from './MetaDot'
import { Pill } from './Pill'

type MetaRowProps = { event: EventWithSchedules; colours: EventColours; textStyles: EventTextStyles; timeZoneMode?: TimeZoneMode }

/** The most important facts about an event: when, how long, and its first attribute. */
export function MetaRow({ event, colours, textStyles, timeZoneMode }: MetaRowProps) {
  const now = useNow()
  const isLive = isEventLive(event, now.getTime())
  const label = nextScheduleLabel(event, now, timeZoneMode)
  const minutes = getEventDurationMinutes(event)
  const attribute = firstEventAttribute(event)
  const plain = [styles.text, fontOf(textStyles.cardMeta), { color: colours.secondaryText }]

  const shouldArriveEarly = shouldShowArriveEarly(event)
  if (!isLive && !label && !minutes && !shouldArriveEarly && !attribute) return null
  return (
    <View style={{ overflow: 'hidden' }}>
      <View style={styles.row}>
        {(isLive || label) && (
          <Fact>
            {isLive && <LiveDot />}
            {label && (
              <ScalableText
                numberOfLines={1}
                style={isLive ? [styles.text, fontOf(textStyles.cardTitle), { color: LIVE_DOT_COLOR }] : plain}
              >
                {label}
              </ScalableText>
            )}
          </Fact>
        )}
        {minutes && (
          <Fact dot={colours.secondaryText}>
            <ScalableText style={plain}>{formatDurationMinutes(minutes)}</ScalableText>
          </Fact>
        )}
        {shouldArriveEarly && (
          <Fact>
            <Pill
              label="Arrive early"
              colour={readableColour(colours.highlight, colours.canvas, colours.primaryText)}
              labelStyle={{ ...fontOf(textStyles.cardMeta), fontSize: 11, letterSpacing: 0.3 }}
              style={{ backgroundColor: colours.highlight }}
            />
          </Fact>
        )}
        {attribute && (
          <Fact dot={colours.secondaryText}>
            <ScalableText style={plain}>{attributeText(attribute)}</ScalableText>
          </Fact>
        )}
      </View>
    </View>
  )
}

/** `dot` is the colour of the separator before the fact. */
const Fact = ({ dot, children }: PropsWithChildren<{ dot?: string }>) => (
  <View style={styles.fact}>
    <View style={styles.separator}>{dot && <MetaDot color={dot} />}</View>
    {children}
  </View>
)

const gap = 6
const separatorWidth = 11

const styles = StyleSheet.create({
  // each fact has space for a separator on its left. The negative margin moves the first one of each line out of the wrapper, which clips
  // it
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', rowGap: gap, marginLeft: -separatorWidth - gap },
  fact: { flexDirection: 'row', alignItems: 'center', gap, maxWidth: '100%' },
  separator: { width: separatorWidth, alignItems: 'flex-end' },
  text: { flexShrink: 1, fontSize: 13, lineHeight: 18 },
})
