import { useResolveText } from '@core/brand/texts'
import { useFirstColour } from '@core/brand/useLook'
import { PressableScale } from '@widgets/PressableScale'
import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight'
import { Platform, View } from 'react-native'
import { ZuText } from './ZuText'

type HomeCardHeaderProps = {
  /** takes precedence over `textId` */
  text?: string
  textId?: string
  /** text style, from the styles of "HomeHeader" */
  element?: string
  /** chevron colour, if the brand does not set one */
  tintColour?: string
  /** background colour; an unreadable text colour is replaced */
  on?: string
  /** formatted time */
  lastUpdated?: string
  showChevron?: boolean
  onPress?: () => void
}

/**
 * In a browser a heading may contain a button, and screen reader users can jump from heading to heading. On phones an element has only one
 * role.
 */
const headingInBrowser = Platform.OS === 'web' && ({ role: 'heading' } as const)

/** Title of a home card. With `onPress` it is a button that opens the full content. */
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
