import { RemoteImage } from '@widgets/RemoteImage'
import { ScalableText } from '@widgets/ScalableText'
import { StyleSheet, View } from 'react-native'
import { attributeValueLabel } from '../attributeValueLabel'
import type { EventWithSchedules } from '../EventWithSchedules'
import { renderableAttributes } from '../eventFacts'
import { fullSizeImageUrl } from '../eventImages'
import type { EventColours } from '../look/eventColours'
import type { EventTextStyles } from '../look/eventTextStyles'
import { fontOf } from '../look/fontOf'

type EventAttributeRowsProps = { event: EventWithSchedules; colours: EventColours; textStyles: EventTextStyles }

/** The attributes of an event, each with its icon. */
export function EventAttributeRows({ event, colours, textStyles }: EventAttributeRowsProps) {
  const attributes = renderableAttributes(event)
  if (!attributes.length) return null
  return (
    <View style={{ gap: 12 }}>
      {attributes.map((attribute, index) => {
        const icon = fullSizeImageUrl(attribute.images?.[0])
        const value = attributeValueLabel(attribute)
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: two attributes may have the same label
          <View key={index} style={styles.row}>
            {icon ? <RemoteImage source={icon} fit="contain" style={styles.icon} /> : <View style={[styles.icon, styles.noIcon]} />}
            <View style={{ flex: 1 }}>
              <ScalableText style={[{ color: colours.primaryText, fontSize: 13, lineHeight: 18 }, fontOf(textStyles.cardMeta)]}>
                {attribute.label}
              </ScalableText>
              {value !== '' && (
                <ScalableText style={[{ color: colours.secondaryText, fontSize: 12, lineHeight: 16 }, fontOf(textStyles.body)]}>
                  {value}
                </ScalableText>
              )}
            </View>
          </View>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { width: 28, height: 28 },
  noIcon: { borderRadius: 6, backgroundColor: 'rgba(128, 128, 128, 0.16)' },
})
