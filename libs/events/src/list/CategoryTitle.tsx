import { PressableScale } from '@widgets/PressableScale'
import { ScalableText } from '@widgets/ScalableText'
import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight'
import { StyleSheet, View } from 'react-native'
import type { EventColours } from '../look/eventColours'
import type { EventTextStyles } from '../look/eventTextStyles'
import { fontOf } from '../look/fontOf'

type CategoryTitleProps = { title: string; colours: EventColours; textStyles: EventTextStyles; onTitlePress?: () => void }

/** The title above the events of a category. A press filters the list by this category. */
export function CategoryTitle({ title, colours, textStyles, onTitlePress }: CategoryTitleProps) {
  const text = (
    <ScalableText
      accessibilityRole={onTitlePress ? undefined : 'header'}
      numberOfLines={1}
      style={[styles.text, fontOf(textStyles.headline), { color: colours.primaryText }]}
    >
      {title}
    </ScalableText>
  )
  if (!onTitlePress) return <View style={styles.row}>{text}</View>
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={`Filter to ${title}`}
      hitSlop={6}
      onPress={onTitlePress}
      style={styles.row}
    >
      {text}
      <CaretRightIcon size={20} weight="bold" color={colours.link} />
    </PressableScale>
  )
}

const styles = StyleSheet.create({
  row: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    minHeight: 36,
    marginBottom: 4,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 20,
  },
  text: { flexShrink: 1, fontSize: 22, lineHeight: 28 },
})
