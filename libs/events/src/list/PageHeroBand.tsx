import { ScalableText } from '@widgets/ScalableText'
import { CalendarDotsIcon } from 'phosphor-react-native/src/icons/CalendarDots'
import { View } from 'react-native'
import type { EventColours } from '../look/eventColours'
import { DEFAULT_EVENT_TEXT_STYLES, type EventTextStyles } from '../look/eventTextStyles'
import { fontOf } from '../look/fontOf'

type PageHeroBandProps = { title?: string; palette: EventColours; textStyles?: EventTextStyles; bottomGap?: number }

/** The title of the page, unless the host shows it. */
export const PageHeroBand = ({ title, palette, textStyles = DEFAULT_EVENT_TEXT_STYLES, bottomGap = 12 }: PageHeroBandProps) => (
  <View style={{ paddingBottom: bottomGap, backgroundColor: palette.canvas }}>
    {title ? (
      <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 }}>
        <CalendarDotsIcon size={22} color={palette.primary} />
        <ScalableText
          accessibilityRole="header"
          numberOfLines={1}
          style={[fontOf(textStyles.headline), { fontSize: 22, lineHeight: 28, color: palette.primary }]}
        >
          {title}
        </ScalableText>
      </View>
    ) : null}
  </View>
)
