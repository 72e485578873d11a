import { later } from '@core/brand/coreComponents'
import { useZuActivePalette } from '@core/brand/palettes'
import { stackDefaults } from '@core/frame/stacks/stackDefaults'
import { useDeepLinkNavigation } from '@core/frame/ways/useDeepLinkNavigation'
import { usePushMessageNavigation } from '@core/frame/ways/usePushMessageNavigation'
import { useWayBack } from '@core/frame/ways/useWayBack'
import { useVevEdeduStartup } from '@core/map/trailTracking/useVevEdeduStartup'
import { selectPushToken } from '@core/messages/experience'
import { useNotificationBadgeListener } from '@core/messages/useNotificationBadgeListener'
import { useNotificationsBootstrap } from '@core/messages/useNotificationsBootstrap'
import type { VenueDescriptor } from '@core/state/content/venueSelection'
import { selectAuthUserId, selectCanLoadInitialContent, selectCanShowContent } from '@core/state/session/auth'
import { pushDeviceTokensAsync } from '@core/state/session/deviceRegistration'
import { selectHasOnboarded } from '@core/state/session/permissions'
import { useConnectivityDriver } from '@core/state/session/useConnectivityDriver'
import { useAppDispatcher, useAppSelector } from '@core/state/store/store'
import { navigationRef } from '@core/ui/ways/navigationRef'
import type { RootRoutes } from '@core/ui/ways/routes'
import { OnboardingScreen } from '@core/welcome/OnboardingScreen'
import { afterPaint } from '@device/appState'
import { DefaultTheme, NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useEffect, useState } from 'react'
import { AfterWelcome } from './AfterWelcome'
import { tellOfFirstPicture } from './firstPicture'
import { LoadingView } from './LoadingView'
import { useAppLifecycle } from './useAppLifecycle'
import { useAuthBootstrap } from './useAuthBootstrap'
import { useAvailableVenuesBootstrap } from './useAvailableVenuesBootstrap'
import { useRefreshAuthOnAppState } from './useRefreshAuthOnAppState'
import { useRootRule } from './useRootRule'
import { useScreenViewLogger } from './useScreenViewLogger'

/** The roots of the app, one in front. */
const Root = createNativeStackNavigator<RootRoutes>()

const BrandStack = later('BrandStackNavigator', <LoadingView />)
const MainTabs = later('MainTabsScreen', <LoadingView />)
const PromoBannerCtaScreen = later('PromoBannerCtaScreen')

/** The root of all screens, and what the app does for as long as it runs. */
export function AppStackNavigator({ availableVenues }: { availableVenues: VenueDescriptor[] }) {
  const [isReady, setReady] = useState(false)
  const hasOnboarded = useAppSelector(selectHasOnboarded)
  const canShow = useAppSelector(selectCanShowContent) && isReady
  const canLoad = useAppSelector(selectCanLoadInitialContent)

  const { onNavReady, onStateChange } = useScreenViewLogger(navigationRef)
  useEffect(() => afterPaint(tellOfFirstPicture), [])
  useAppLifecycle()
  useConnectivityDriver()
  useAuthBootstrap()
  useAvailableVenuesBootstrap(availableVenues)
  useRefreshAuthOnAppState()
  useDeepLinkNavigation({ canShow: canShow && hasOnboarded, canLoad })
  useVevEdeduStartup()
  useNotificationBadgeListener()
  useNotificationsBootstrap()
  usePushMessageNavigation({ navReady: canShow })
  usePushRegistration()
  useWayBack()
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
      <AfterWelcome>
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
      </AfterWelcome>
    </NavigationContainer>
  )
}

/** Tells the platform where to send messages for this guest. */
function usePushRegistration() {
  const dispatch = useAppDispatcher()
  const userId = useAppSelector(selectAuthUserId)
  const canSend = useAppSelector(selectCanLoadInitialContent)
  const token = useAppSelector(selectPushToken)
  // biome-ignore lint/correctness/useExhaustiveDependencies: a token that comes late has to be told as well
  useEffect(() => {
    if (userId && canSend) dispatch(pushDeviceTokensAsync())
  }, [dispatch, userId, canSend, token])
}
