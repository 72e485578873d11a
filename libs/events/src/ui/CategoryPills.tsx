import { StyleSheet, View } from 'react-native'
import type { EventCategory, EventWithSchedules } from '../EventWithSchedules'
import type { EventColours } from '../look/eventColours'
import type { EventTextStyles } from '../look/eventTextStyles'
import { readableColour } from '../look/readableColour'
import { CategoryPill } from './CategoryPill'

type CategoryPillsProps = {
  event: EventWithSchedules
  /** labels for categories that the event only has by id */
  categories?: EventCategory[]
  categoryColors?: { [categoryId: string]: string }
  /** background colour of categories without a colour of their own */
  surface: string
  colours: EventColours
  textStyles: EventTextStyles
}

/** The categories of an event. Those without any label are left out. */
export function CategoryPills({ event, categories = [], categoryColors = {}, surface, colours, textStyles }: CategoryPillsProps) {
  const named = (event.displayCategories ?? []).flatMap(({ id = '', label }) => {
    const name = label || (id && categories.find((known) => known.id === id)?.label)
    return name ? [{ id, name }] : []
  })
  if (!named.length) return null
  return (
    <View style={styles.row}>
      {named.map(({ id, name }) => (
        <CategoryPill
          key={id + name}
          label={name}
          tint={categoryColors[id]}
          fallbackBg={surface}
          fallbackText={readableColour(surface, colours.canvas, colours.primaryText)}
          fontFamily={textStyles.cardTitle.fontFamily}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 } })
