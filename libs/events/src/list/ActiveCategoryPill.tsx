import { PressableScale } from '@widgets/PressableScale'
import { ScalableText } from '@widgets/ScalableText'
import { XIcon } from 'phosphor-react-native/src/icons/X'
import { StyleSheet } from 'react-native'
import type { EventColours } from '../look/eventColours'
import type { EventTextStyles } from '../look/eventTextStyles'

type ActiveCategoryPillProps = { label: string; colours: EventColours; textStyles: EventTextStyles; onPress: () => void }

/** Shows the category that the list is filtered by. A press removes the filter. */
export const ActiveCategoryPill = ({ label, colours, textStyles, onPress }: ActiveCategoryPillProps) => (
  <PressableScale
    accessibilityRole="button"
    accessibilityLabel={`Clear ${label} filter`}
    hitSlop={8}
    onPress={onPress}
    style={[styles.pill, { borderColor: colours.link, backgroundColor: colours.canvas }]}
  >
    <ScalableText numberOfLines={1} style={[textStyles.button, { flexShrink: 1, color: colours.link }]}>
      {label}
    </ScalableText>
    <XIcon size={14} weight="bold" color={colours.link} />
  </PressableScale>
)

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginHorizontal: 20,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: 18,
  },
})
