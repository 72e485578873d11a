import { useResolveText } from '@core/brand/texts'
import { useFirstColour } from '@core/brand/useLook'
import { PressableScale } from '@widgets/PressableScale'
import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight'
import { Platform, View } from 'react-native'
import { ZuText } from './ZuText'

type HomeCardHeaderProps = {
  /** wins over `textId` */
  text?: string
  textId?: string
  /** of the texts of "HomeHeader" */
  element?: string
  /** of the chevron, where the brand has no colour for it */
  tintColour?: string
  /** what it stands on, where that may not suit the brand's ink */
  on?: string
  /** a time as it is shown */
  lastUpdated?: string
  showChevron?: boolean
  onPress?: () => void
}

/** In a browser a heading may hold a button, and screen readers jump from heading to heading. On a phone it can only be one of the two. */
const headingInBrowser = Platform.OS === 'web' && ({ role: 'heading' } as const)

/** What stands over the content of a card of the home column, and leads to all of it. */
export function HomeCardHeader({
  text,
  textId,
  element = 'homeCardHeader',
  tintColour = 'white',
  on,
  lastUpdated,
  showChevron = true,
  onPress,
}: HomeCardHeaderProps) {
  const chevron = useFirstColour('colourHomeCardChevron', tintColour)
  const resolveText = useResolveText()
  return (
    <View {...(onPress && headingInBrowser)}>
      <PressableScale
        accessibilityRole={onPress ? 'button' : 'header'}
        disabled={!onPress}
        onPress={onPress}
        className="min-h-11 flex-row flex-wrap items-center justify-between gap-x-4 px-4"
      >
        <View className="shrink flex-row items-center gap-2">
          <ZuText component="HomeHeader" element={element} text={text} textId={textId} on={on} numberOfLines={1} />
          {showChevron && <CaretRightIcon size={18} weight="bold" color={chevron} />}
        </View>
        {lastUpdated && (
          <ZuText component="HomeHeader" element="lastUpdated" text={`${resolveText('LastUpdated')} ${lastUpdated}`} on={on} />
        )}
      </PressableScale>
    </View>
  )
}
