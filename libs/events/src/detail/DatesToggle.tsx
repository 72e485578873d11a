import { PressableScale } from '@widgets/PressableScale'
import { ScalableText } from '@widgets/ScalableText'
import type { EventTextStyles } from '../look/eventTextStyles'
import { fontOf } from '../look/fontOf'

type DatesToggleProps = { isExpanded: boolean; colour: string; textStyles: EventTextStyles; onPress: () => void }

/** The button beside a schedule's heading that shows more or fewer dates. */
export const DatesToggle = ({ isExpanded, colour, textStyles, onPress }: DatesToggleProps) => (
  <PressableScale
    accessibilityRole="button"
    accessibilityLabel={isExpanded ? 'Show fewer dates' : 'Show more dates'}
    hitSlop={{ top: 14, bottom: 14, left: 6, right: 6 }}
    onPress={onPress}
  >
    <ScalableText style={[fontOf(textStyles.button), { color: colour, fontSize: 13, lineHeight: 18, letterSpacing: 0.2 }]}>
      {isExpanded ? '− Show fewer dates' : '+ Show more dates'}
    </ScalableText>
  </PressableScale>
)
