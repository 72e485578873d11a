import { useInternetAvailability } from '@core/state/session/useInternetAvailability'
import { alert } from '@device/alert'
import { PressableScale } from '@widgets/PressableScale'
import { SnapRow } from '@widgets/SnapRow'
import { type ReactNode, useState } from 'react'
import { useWindowDimensions, View } from 'react-native'
import { HomeCardHeader } from './HomeCardHeader'
import { PaginatedDots } from './PaginatedDots'

type HomeCardRowProps<Item> = {
  testID?: string
  /** text id of the title */
  textId: string
  /** the card has a dark background, so the title uses the text style for that */
  isDark?: boolean
  background?: string
  /** chevron colour, if the brand does not set one */
  tint?: string
  /** colour of the current page's dot */
  accent?: string
  items: Item[]
  keyOf: (item: Item) => string
  render: (item: Item) => ReactNode
  onPress: (item: Item) => void
  /** opens the full list; without it the title is not a button */
  onPressAll?: () => void
  /** shown instead of the items; the card keeps their height */
  notice?: ReactNode
}

const margin = 16

/** Home card that shows a few items side by side and links to the full list. Items and list open only while online. */
export function HomeCardRow<Item>({
  testID,
  textId,
  isDark,
  background,
  tint,
  accent,
  items,
  keyOf,
  render,
  onPress,
  onPressAll,
  notice,
}: HomeCardRowProps<Item>) {
  const { isConnected } = useInternetAvailability()
  const { width } = useWindowDimensions()
  const [page, setPage] = useState(0)
  const pageWidth = items.length > 1 ? Math.round(width * 0.85) - margin : width - 2 * margin
  const ifOnline = (action: () => void) => () =>
    isConnected ? action() : alert('You are Offline', 'Please Connect to the Internet and Try Again')
  const element = `homeCardHeader${onPressAll ? '' : 'Inactive'}${isDark ? 'Dark' : ''}`
  return (
    <View testID={testID} className="pt-4 pb-6" style={{ backgroundColor: background }}>
      <HomeCardHeader
        textId={textId}
        element={element}
        tintColour={tint}
        showChevron={Boolean(onPressAll)}
        onPress={onPressAll && ifOnline(onPressAll)}
      />
      {notice ? (
        <View>
          {/* invisible: keeps the height, so that the page does not jump when the row appears */}
          <View aria-hidden className="pointer-events-none flex-row overflow-hidden opacity-0">
            {items.map((item) => (
              <View key={keyOf(item)} style={{ width: pageWidth }}>
                {render(item)}
              </View>
            ))}
          </View>
          <View className={items.length ? 'absolute inset-x-0 top-0 px-4 pt-2' : 'px-4 pt-2'}>{notice}</View>
        </View>
      ) : (
        <SnapRow pageWidth={pageWidth} gap={margin} inset={margin} onPageChange={setPage}>
          {items.map((item) => (
            <PressableScale key={keyOf(item)} accessibilityRole="button" pressedOpacity={0.9} onPress={ifOnline(() => onPress(item))}>
              {render(item)}
            </PressableScale>
          ))}
        </SnapRow>
      )}
      <PaginatedDots
        data={items}
        currentIndex={Math.min(page, items.length - 1)}
        activeDotColour={accent}
        containerStyle={{ marginTop: 16 }}
      />
    </View>
  )
}
