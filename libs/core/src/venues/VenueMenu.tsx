import { useZuComponents } from '@core/brand/components'
import { useResolveText } from '@core/brand/texts'
import { type LookProps, useLook } from '@core/brand/useLook'
import { selectVenueId, type VenueDescriptor } from '@core/state/content/venueSelection'
import { selectAppIcon } from '@core/state/store/app'
import { useAppSelector } from '@core/state/store/store'
import { ZuText } from '@core/ui/ZuText'
import { boxNone } from '@widgets/boxNone'
import { ModalLayer } from '@widgets/ModalLayer'
import { Pressable } from '@widgets/Pressable'
import { PressableScale } from '@widgets/PressableScale'
import { useFontScale } from '@widgets/useFontScale'
import { BlurView } from 'expo-blur'
import { XIcon } from 'phosphor-react-native/src/icons/X'
import { Animated, ScrollView, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import type { useVenueMenu } from './useVenueMenu'
import { venueSwitcherColours, venueSwitcherVariants } from './venueSwitcherLook'

const cardMargin = 52

type VenueMenuProps = {
  menu: ReturnType<typeof useVenueMenu>
  venues: VenueDescriptor[]
  /** called without a venue for "all venues" */
  onChoose: (venue?: VenueDescriptor) => void
  look: LookProps<typeof venueSwitcherColours, typeof venueSwitcherVariants>
}

/** Card over the blurred screen with a row for "all venues" and a row for each venue. */
export function VenueMenu({ menu, venues, onChoose, look }: VenueMenuProps) {
  const { colours, classes } = useLook(look, venueSwitcherColours, venueSwitcherVariants, { brand: 'base' })
  const resolveText = useResolveText()
  const { top, bottom } = useSafeAreaInsets()
  const { height } = useWindowDimensions()
  const appIcon = useAppSelector(selectAppIcon)
  const selectedId = useAppSelector(selectVenueId)
  const AllVenuesRow = useZuComponents('AllVenuesRow')
  const VenueRow = useZuComponents('VenueRow')

  const cardHeader = 62 * useFontScale()
  const close = () => menu.close()
  const listHeight = Math.max(0, height - top - bottom - 2 * cardMargin - cardHeader)
  return (
    <ModalLayer label={resolveText('venueMenuTitle')} isLeaving={!menu.isExpanded} onClose={close}>
      {menu.isExpanded && (
        <Pressable accessibilityRole="button" accessibilityLabel="Close venue menu" onPress={close} className={classes.backdrop()}>
          <BlurView intensity={50} tint="light" blurReductionFactor={4} style={{ flex: 1 }}>
            <View className="flex-1 bg-black/30" />
          </BlurView>
        </Pressable>
      )}
      <Animated.View style={[{ flex: 1 }, menu.isExpanded ? boxNone : { pointerEvents: 'none' }, menu.layerStyle]}>
        <View className={classes.overlayContent()} style={[boxNone, { paddingTop: top, paddingBottom: bottom }]}>
          <Animated.View style={[{ width: '100%', maxWidth: 330 }, menu.cardStyle]}>
            <View className={classes.card()} style={{ backgroundColor: colours.cardBackground }}>
              <View className={classes.cardHeader()} style={{ height: cardHeader, borderColor: colours.hairline }}>
                <ZuText
                  accessibilityRole="header"
                  component="VenueSwitcher"
                  element="title"
                  textId="venueMenuTitle"
                  style={{ color: colours.titleColour, textAlign: 'center' }}
                />
              </View>
              <ScrollView
                showsVerticalScrollIndicator={false}
                style={{ flexGrow: 0, maxHeight: listHeight }}
                contentContainerClassName={classes.list()}
              >
                {AllVenuesRow && <AllVenuesRow isSelected={!selectedId} appIcon={appIcon} onPress={() => onChoose()} />}
                {VenueRow &&
                  venues.map((venue) => (
                    <VenueRow key={venue.venueId} item={venue} isSelected={venue.venueId === selectedId} onPress={() => onChoose(venue)} />
                  ))}
              </ScrollView>
            </View>
          </Animated.View>
        </View>
        <PressableScale
          accessibilityRole="button"
          accessibilityLabel="Close"
          onPress={close}
          className={classes.closeButton()}
          style={{ top: top + 12 }}
        >
          {/* the screen behind may be as white as the icon */}
          <View className="absolute inset-0 rounded-full bg-black/40" />
          {/* without this view, browsers would place the icon behind the circle */}
          <View>
            <XIcon size={20} weight="bold" color="#FFFFFF" />
          </View>
        </PressableScale>
      </Animated.View>
    </ModalLayer>
  )
}
