import { lazyCore } from '@core/brand/coreComponents'
import { useZuActivePalette } from '@core/brand/palettes'
import { useBackNavigation } from '@core/frame/navigation/useBackNavigation'
import { useCompleteSignInAfterRedirect } from '@core/frame/navigation/useCompleteSignInAfterRedirect'
import { useDeepLinkNavigation } from '@core/frame/navigation/useDeepLinkNavigation'
import { usePushMessageNavigation } from '@core/frame/navigation/usePushMessageNavigation'
import { stackDefaults } from '@core/frame/stacks/stackDefaults'
import type { VenueDescriptor } from '@core/state/content/venueSelection'
import { selectCanLoadInitialContent, selectCanShowContent } from '@core/state/session/auth'
import { selectHasOnboarded } from '@core/state/session/permissions'
import { useAppSelector } from '@core/state/store/store'
import { attachNavigation, navigationRef } from '@core/ui/navigation/navigationRef'
import type { RootRoutes } from '@core/ui/navigation/routes'
import { OnboardingScreen } from '@core/welcome/OnboardingScreen'
import { DefaultTheme, NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { AfterPaint } from '@widgets/AfterPaint'
import { useState } from 'react'
import { View } from 'react-native'
import { AppServices } from './AppServices'
import { LoadingView } from './LoadingView'
import { useAvailableVenuesBootstrap } from './useAvailableVenuesBootstrap'
import { useRootNavigation } from './useRootNavigation'
import { useScreenViewLogger } from './useScreenViewLogger'

/** The root stack: onboarding, the venue selection (`BrandStack`) or a venue's tabs. `PromoBannerCtaScreen` opens over any of them. */
const RootStack = createNativeStackNavigator<RootRoutes>()

// shown in browsers while the chunk with `BrandStack` and `MainTabs` loads
const loadingView = (
  <View className="flex-1 bg-primary">
    <LoadingView />
  </View>
)
const BrandStack = lazyCore('BrandStackNavigator', loadingView)
const MainTabs = lazyCore('MainTabsScreen', loadingView)
const PromoBannerCtaScreen = lazyCore('PromoBannerCtaScreen')

/** Shows the root stack, follows links and push notifications, and starts the `AppServices` after the first paint. */
export function AppStackNavigator({ availableVenues }: { availableVenues: VenueDescriptor[] }) {
  const [isNavigationReady, setNavigationReady] = useState(false)
  const hasOnboarded = useAppSelector(selectHasOnboarded)
  const canShowContent = useAppSelector(selectCanShowContent) && isNavigationReady
  const canLoad = useAppSelector(selectCanLoadInitialContent)

  const { onNavReady, onStateChange } = useScreenViewLogger(navigationRef)
  useAvailableVenuesBootstrap(availableVenues)
  useDeepLinkNavigation({ canOpenScreens: canShowContent && hasOnboarded, canLoad })
  useCompleteSignInAfterRedirect(isNavigationReady && hasOnboarded)
  usePushMessageNavigation({ navReady: canShowContent })
  useBackNavigation()
  const root = useRootNavigation(isNavigationReady, availableVenues.length > 1)
  const { canvas } = useZuActivePalette()

  return (
    <>
      <NavigationContainer
        ref={attachNavigation}
        documentTitle={{ enabled: false }}
        theme={{ ...DefaultTheme, colors: { ...DefaultTheme.colors, background: canvas } }}
        onReady={() => {
          setNavigationReady(true)
          onNavReady()
        }}
        onStateChange={onStateChange}
      >
        <RootStack.Navigator
          initialRouteName={root}
          screenOptions={{ headerShown: false, gestureEnabled: false, animation: 'none' }}
          screenLayout={stackDefaults.screenLayout}
        >
          <RootStack.Screen name="BrandStack" component={BrandStack} />
          <RootStack.Screen name="Onboarding" component={OnboardingScreen} />
          <RootStack.Screen name="MainTabs" component={MainTabs} />
          <RootStack.Screen
            name="PromoBannerCtaScreen"
            component={PromoBannerCtaScreen}
            options={{ presentation: 'transparentModal', animation: 'slide_from_bottom' }}
          />
        </RootStack.Navigator>
      </NavigationContainer>
      <AfterPaint>
        <AppServices />
      </AfterPaint>
    </>
  )
}
