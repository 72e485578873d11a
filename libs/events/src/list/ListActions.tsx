import { ScalableText } from '@widgets/ScalableText'
import { CalendarDotsIcon } from 'phosphor-react-native/src/icons/CalendarDots'
import { FunnelSimpleIcon } from 'phosphor-react-native/src/icons/FunnelSimple'
import { MagnifyingGlassIcon } from 'phosphor-react-native/src/icons/MagnifyingGlass'
import { SortAscendingIcon } from 'phosphor-react-native/src/icons/SortAscending'
import { StyleSheet, View } from 'react-native'
import type { EventColours } from '../look/eventColours'
import type { EventTextStyles } from '../look/eventTextStyles'
import { IconButton } from './IconButton'

export type ListSheet = 'date' | 'sort' | 'filter' | 'search'

type ListActionsProps = {
  title?: string
  colours: EventColours
  textStyles: EventTextStyles
  /** sheets that the list offers */
  offered: ListSheet[]
  /** sheets with an active filter, which get a badge */
  active: ListSheet[]
  onOpen: (sheet: ListSheet) => void
}

const actions = [
  { sheet: 'date', label: 'Pick date', Icon: CalendarDotsIcon },
  { sheet: 'sort', label: 'Sort events', Icon: SortAscendingIcon },
  { sheet: 'filter', label: 'Filter events', Icon: FunnelSimpleIcon },
  { sheet: 'search', label: 'Search events', Icon: MagnifyingGlassIcon },
] as const

/** The buttons that open the list's sheets. */
export const ListActions = ({ title, colours, textStyles, offered, active, onOpen }: ListActionsProps) => (
  <View style={styles.row}>
    <ScalableText numberOfLines={1} style={[textStyles.headline, { flex: 1, color: colours.primary }]}>
      {title}
    </ScalableText>
    {actions.map(
      ({ sheet, ...action }) =>
        offered.includes(sheet) && (
          <IconButton key={sheet} {...action} colours={colours} hasBadge={active.includes(sheet)} onPress={() => onOpen(sheet)} />
        ),
    )}
  </View>
)

const styles = StyleSheet.create({
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 8, paddingLeft: 20, paddingRight: 10 },
})
