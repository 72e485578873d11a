import type { ComponentTable } from '@core/brand/componentSlots'
import { useZuComponents } from '@core/brand/components'
import type { TabBarEntry } from '@core/brand/tabBarConfig'
import type { DeepLinkRoute } from '@core/frame/navigation/deepLinkRoutes'
import type { RootState } from '@core/frame/start/createAppStore'
import { navigationRef } from '@core/ui/navigation/navigationRef'
import { openInTabs } from '@core/ui/navigation/openInTabs'
import { selectDetail, selectWebcamConfig } from '@core/venues/venueDetails'
import type { NavigationProp } from '@react-navigation/native'

// Mistakes that must not compile: `npm run types` fails if one of them no longer causes an error. This file is never run.
// Each group starts with a correct line. It fails if a type rejects everything, which would make all other lines pass.

declare const navigation: NavigationProp<ReactNavigation.RootParamList>

navigation.navigate('MessagingScreen', { screen: 'FullScreenMessage', params: { messageId: 'm1' } })
// @ts-expect-error no such screen
navigation.navigate('MessageScreen')
// @ts-expect-error no such screen in the messages
navigation.navigate('MessagingScreen', { screen: 'FullScreenMessages' })
// @ts-expect-error missing reservation
navigation.navigate('FastTrackUseReservationScreen')

navigationRef.navigate('MainTabs', { screen: 'Map' })
// @ts-expect-error no such tab
navigationRef.navigate('MainTabs', { screen: 'Maps' })
// @ts-expect-error outside of a stack, the stack must be given
navigationRef.navigate('EventListScreen')

openInTabs('Map', { screen: 'MapScreen', params: { poiId: 'p1' } })
// @ts-expect-error no such tab
openInTabs('Maps')
// @ts-expect-error a screen of another tab
openInTabs('Map', { screen: 'InfoScreen' })
// @ts-expect-error no such parameter
openInTabs('Map', { screen: 'MapScreen', params: { poi: 'p1' } })
// @ts-expect-error missing event
openInTabs('Home', { screen: 'EventDetailScreen' })

export const deepLinkRoutes: DeepLinkRoute[] = [
  { tab: 'Map', screen: 'MapScreen', params: () => ({ poiId: 'p1' }) },
  // @ts-expect-error no such tab
  { tab: 'Maps', screen: 'MapScreen' },
  // @ts-expect-error no such screen
  { tab: 'Map', screen: 'TrailMapScreen' },
  // @ts-expect-error a screen of another tab
  { tab: 'Map', screen: 'InfoScreen' },
  // @ts-expect-error a number instead of a string
  { tab: 'Map', screen: 'MapScreen', params: () => ({ poiId: 1 }) },
  // @ts-expect-error missing page
  { tab: 'Info', screen: 'ExternalWebviewScreen' },
  // @ts-expect-error a screen that exists only in venues
  { tab: 'Home', screen: 'ScanScreen', atBrandLevel: true },
]

export const tabs: TabBarEntry[] = [
  { screen: 'Map' },
  // @ts-expect-error no such tab
  { screen: 'Maps' },
]

declare const Row: (props: { nameId: string }) => null
declare const Wheel: (props: { turns: number }) => null

export const slots: ComponentTable[] = [
  { OverflowMenuItem: Row },
  // @ts-expect-error no such slot
  { OverflowMenuItems: Row },
  // @ts-expect-error the slot does not pass `turns`
  { OverflowMenuItem: Wheel },
]

export const MenuItem = () => useZuComponents('MapMenuItem')
// @ts-expect-error no such slot
export const NoItem = () => useZuComponents('MapMenuItems')

declare const state: RootState

selectDetail('ctaWebcams')(state)?.poiOrder
// @ts-expect-error no such detail
selectDetail('ctaWebcam')
// @ts-expect-error no such field
selectDetail('ctaWebcams')(state)?.order
// @ts-expect-error no such field
selectWebcamConfig(state)?.url
