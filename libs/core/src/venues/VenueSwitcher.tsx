import { type LookProps, useLook } from '@core/brand/useLook'
import { selectBrandVenueCardOrderSorted } from '@core/state/content/homeCardOrder'
import { selectAvailableVenues, selectCoreVenues, selectSelectedVenue, type VenueDescriptor } from '@core/state/content/venueSelection'
import { selectIsMultiVenueApp } from '@core/state/store/app'
import { useAppSelector, useAppStore } from '@core/state/store/store'
import { useTimedSelector } from '@core/state/time/useTimedSelector'
import { iconColourOn } from '@core/ui/iconColourOn'
import { ZuText } from '@core/ui/ZuText'
import { NavigationContext } from '@react-navigation/native'
import { createSelector } from '@reduxjs/toolkit'
import { boxNone } from '@widgets/boxNone'
import { PressableScale } from '@widgets/PressableScale'
import { LinearGradient } from 'expo-linear-gradient'
import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight'
import { useContext, useEffect } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { getBrandVenueIdsFromCards } from './brandLevelCards'
import { enterVenue } from './enterVenue'
import { leaveVenue } from './leaveVenue'
import { useVenueMenu } from './useVenueMenu'
import { VenueMenu } from './VenueMenu'
import { venueSwitcherColours, venueSwitcherVariants } from './venueSwitcherLook'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    VenueSwitcher: VenueSwitcherProps
  }
}

type VenueSwitcherProps = {
  /** the guest has scrolled, so that cards may be under the name: it gets a background */
  scrolledPastThreshold?: boolean
}

/** Approximate colour of the header image under the gradient. */
const headerImageColour = '#333333'

/** Venues in the order of the brand level's cards. Without such cards, all venues except events. */
const selectMenuVenues = createSelector(
  [selectBrandVenueCardOrderSorted, selectAvailableVenues, selectCoreVenues],
  (cards, available, core) =>
    cards?.length ? getBrandVenueIdsFromCards(cards).flatMap((id) => available.find(({ venueId }) => venueId === id) ?? []) : core,
)

/** Name of the current venue at the top of its home screen. Opens the venue menu. */
export function VenueSwitcher({
  scrolledPastThreshold,
  ...look
}: VenueSwitcherProps & LookProps<typeof venueSwitcherColours, typeof venueSwitcherVariants>) {
  const { colours, classes } = useLook(look, venueSwitcherColours, venueSwitcherVariants)
  const { top } = useSafeAreaInsets()
  const store = useAppStore()
  const isMultiVenue = useAppSelector(selectIsMultiVenueApp)
  const selected = useAppSelector(selectSelectedVenue)
  const venues = useTimedSelector(selectMenuVenues)
  const menu = useVenueMenu()
  const { isExpanded, close } = menu

  // undefined outside a navigator
  const navigation = useContext(NavigationContext)
  useEffect(() => (isExpanded ? navigation?.addListener('blur', () => close()) : undefined), [navigation, isExpanded, close])

  if (!isMultiVenue || venues.length < 2 || !selected) return null

  const choose = (venue?: VenueDescriptor) => {
    if (venue?.venueId === selected.venueId) return close()
    close(() => (venue ? enterVenue(store, venue.venueId) : leaveVenue(store)))
  }

  const surface = scrolledPastThreshold ? colours.labelSurface : undefined
  return (
    <View className={classes.root()} style={boxNone}>
      <View className={classes.headerGradient()} style={{ height: top + 80, pointerEvents: 'none' }}>
        <LinearGradient colors={['rgba(0,0,0,0.65)', 'rgba(0,0,0,0)']} style={{ flex: 1 }} />
      </View>
      <View className={classes.content()} style={[boxNone, { paddingTop: top + 8 }]}>
        <View className={classes.before()} style={boxNone} />
        <PressableScale accessibilityRole="button" aria-expanded={isExpanded} onPress={menu.open} className={classes.trigger()}>
          {surface && <View className={classes.labelSurface()} style={{ backgroundColor: surface }} />}
          <ZuText
            component="VenueSwitcher"
            element="label"
            text={selected.name}
            on={surface}
            numberOfLines={1}
            adjustsFontSizeToFit
            minimumFontScale={0.6}
            style={{ lineHeight: 18, flexShrink: 1 }}
          />
          <View style={{ transform: [{ rotate: isExpanded ? '-90deg' : '90deg' }] }}>
            <CaretRightIcon weight="bold" color={iconColourOn(surface ?? headerImageColour, colours.chevronColour ?? '#FFFFFF')} />
          </View>
        </PressableScale>
        <View className={classes.after()} style={boxNone} />
      </View>
      {menu.isMounted && <VenueMenu menu={menu} venues={venues} onChoose={choose} look={look} />}
    </View>
  )
}
