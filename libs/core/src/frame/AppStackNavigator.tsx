import { useZuActivePalette } from '@core/brand/palettes'
import { selectPushToken } from '@core/home/experience'
import { selectAuthUserId, selectCanLoadInitialContent } from '@core/state/auth'
import { pushDeviceTokensAsync } from '@core/state/deviceRegistration'
import { selectHasOnboarded } from '@core/state/permissions'
import { useAppDispatcher, useAppSelector } from '@core/state/store'
import { useConnectivityDriver } from '@core/state/useConnectivityDriver'
import type { VenueDescriptor } from '@core/state/venueSelection'
import { lateIcon } from '@core/ui/Icons'
import { navigationRef } from '@core/ui/navigationRef'
import { afterInteractions } from '@device/appState'
import { DefaultTheme, NavigationContainer } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { later } from './coreComponents'
import { LoadingView } from './LoadingView'
import { OnboardingScreen } from './OnboardingScreen'
import { createRootStack } from './rootStack'
import { stackDefaults } from './stackDefaults'
import { useAppLifecycle } from './useAppLifecycle'
import { useAuthBootstrap } from './useAuthBootstrap'
import { useAvailableVenuesBootstrap } from './useAvailableVenuesBootstrap'
import { useDeepLinkNavigation } from './useDeepLinkNavigation'
import { useNotificationBadgeListener } from './useNotificationBadgeListener'
import { useNotificationsBootstrap } from './useNotificationsBootstrap'
import { usePushMessageNavigation } from './usePushMessageNavigation'
import { useRefreshAuthOnAppState } from './useRefreshAuthOnAppState'
import { useRootRule } from './useRootRule'
import { useScreenViewLogger } from './useScreenViewLogger'
import { useVevEdeduStartup } from './useVevEdeduStartup'
import { useWayBack } from './useWayBack'

const Root = createRootStack()

const BrandStack = later('BrandStackNavigator', <LoadingView />)
const MainTabs = later('MainTabsScreen', <LoadingView />)
const PromoBannerCtaScreen = later('PromoBannerCtaScreen')

/** The root of all screens, and what the app does for as long as it runs. */
export function AppStackNavigator({ availableVenues }: { availableVenues: VenueDescriptor[] }) {
  const [isReady, setReady] = useState(false)
  const hasOnboarded = useAppSelector(selectHasOnboarded)
  const canOpen = useAppSelector(selectCanLoadInitialContent) && isReady

  const { onNavReady, onStateChange } = useScreenViewLogger(navigationRef)
  useAppLifecycle()
  useConnectivityDriver()
  useAuthBootstrap()
  useAvailableVenuesBootstrap(availableVenues)
  useRefreshAuthOnAppState()
  useDeepLinkNavigation(canOpen && hasOnboarded)
  useVevEdeduStartup()
  useNotificationBadgeListener()
  useNotificationsBootstrap()
  usePushMessageNavigation({ navReady: canOpen })
  usePushRegistration()
  useWayBack()
  usePreloadedScreens()
  const root = useRootRule(isReady, availableVenues.length > 1)
  const { canvas } = useZuActivePalette()

  return (
    <NavigationContainer
      ref={navigationRef}
      documentTitle={{ enabled: false }}
      theme={{ ...DefaultTheme, colors: { ...DefaultTheme.colors, background: canvas } }}
      onReady={() => {
        setReady(true)
        onNavReady()
      }}
      onStateChange={onStateChange}
    >
      <Root.Navigator
        initialRouteName={root}
        screenOptions={{ headerShown: false, gestureEnabled: false, animation: 'none' }}
        screenLayout={stackDefaults.screenLayout}
      >
        <Root.Screen name="BrandStack" component={BrandStack} />
        <Root.Screen name="Onboarding" component={OnboardingScreen} />
        <Root.Screen name="MainTabs" component={MainTabs} />
        <Root.Screen
          name="PromoBannerCtaScreen"
          component={PromoBannerCtaScreen}
          options={{ presentation: 'transparentModal', animation: 'slide_from_bottom' }}
        />
      </Root.Navigator>
    </NavigationContainer>
  )
}

/** Tells the platform where to send messages for this guest. */
function usePushRegistration() {
  const dispatch = useAppDispatcher()
  const userId = useAppSelector(selectAuthUserId)
  const token = useAppSelector(selectPushToken)
  // biome-ignore lint/correctness/useExhaustiveDependencies: a token that comes late has to be told as well
  useEffect(() => {
    if (userId) dispatch(pushDeviceTokensAsync())
  }, [dispatch, userId, token])
}

/** Fetches all that lies behind the first screen while the guest looks at that one. */
function usePreloadedScreens() {
  useEffect(
    () =>
      afterInteractions(() => {
        // it is tried again when it is drawn
        for (const { load } of [later, lateIcon]) load().catch(() => {})
      }),
    [],
  )
}
