/*
 * Lays out one card per map type in a single row that fills the width of the floating menu, and
 * hands the pressed item back through `onChoose`. A card shows its preview image, or its icon on a
 * dark ground if it has none, with the type name along the bottom edge.
 */
import type { MapMenuScreen } from '@core/brand/tabBarConfig'
import { PressableScale } from '@widgets/PressableScale'
import { ScalableText, tightFontScale } from '@widgets/ScalableText'
import { Image, useWindowDimensions, View } from 'react-native'
import { backdropBlur } from './floatingBarColours'

type FloatingMapMenuCardsProps = { items: MapMenuScreen[]; surface: string; onChoose: (item: MapMenuScreen) => void }

/** The venue's map types, side by side. */
export function FloatingMapMenuCards({ items, surface, onChoose }: FloatingMapMenuCardsProps) {
  // The 24 are the margins of 12 on both sides that FloatingMenu gives its cards. The two must
  // change together, or the row no longer fits.
  const availableWidth = useWindowDimensions().width - 24
  // The 8 matches `gap-2`. In a window 390 wide, 366 are available: two cards get (366 - 8) / 2 =
  // 179 each, four get (366 - 24) / 4 = 85.5.
  const width = (availableWidth - 8 * (items.length - 1)) / items.length
  // Does not depend on the number of cards: it is 1.1 times the width that a card has in a row of
  // three, so 128.3 in a window 390 wide.
  const height = (1.1 * (availableWidth - 16)) / 3
  return (
    <View className="flex-row gap-2">
      {items.map((item) => (
        <PressableScale
          key={item.name}
          accessibilityRole="button"
          accessibilityLabel={item.type}
          onPress={() => onChoose(item)}
          className="items-center justify-center overflow-hidden rounded-[14px] border-[1.5px] border-white/[0.12]"
          style={{ ...backdropBlur, width, height, backgroundColor: surface }}
        >
          {item.previewImage ? (
            <Image source={item.previewImage} resizeMode="cover" style={{ position: 'absolute', width: '100%', height: '100%' }} />
          ) : (
            <View className="absolute inset-0 items-center justify-center pb-6" style={{ backgroundColor: 'rgba(30, 32, 48, 0.95)' }}>
              <item.Icon width={32} height={32} color="rgba(255, 255, 255, 0.6)" />
            </View>
          )}
          <ScalableText
            maxFontSizeMultiplier={tightFontScale}
            numberOfLines={1}
            className="absolute inset-x-0 bottom-0 bg-black/60 px-1 py-1.5 text-center font-bold text-[11px] text-white leading-[14px]"
          >
            {item.type}
          </ScalableText>
        </PressableScale>
      ))}
    </View>
  )
}
