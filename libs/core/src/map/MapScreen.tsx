import { useZuBrand } from '@core/brand/brand'
import { Colours } from '@core/brand/flatColours'
import type { MapRoutes } from '@core/frame/stacks/MapStackNavigator'
import { navigateToNestedScreen } from '@core/points/navigation'
import { useFreshPoints } from '@core/points/useFreshPoints'
import { selectWebMapVenueConfig } from '@core/state/content/venueSelection'
import { selectRawAuthToken } from '@core/state/session/auth'
import { useInternetAvailability } from '@core/state/session/useInternetAvailability'
import { useAppDispatcher, useAppSelector } from '@core/state/store/store'
import { useHandleDeepLink } from '@core/ui/navigation/useHandleDeepLink'
import { WebViewScreenContainer } from '@core/ui/pages/WebViewScreenContainer'
import { ZuWebview } from '@core/ui/pages/ZuWebview'
import { useFloatingTabBarBottomOffset, useTabBarVisibilityOnFocus } from '@core/ui/tabs/tabBarVisibility'
import { useResolvedTabBarConfig } from '@core/ui/tabs/useResolvedTabBarConfig'
import { alert } from '@device/alert'
import { useIsFocused } from '@react-navigation/native'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { PressableScale } from '@widgets/PressableScale'
import { useEffect, useState } from 'react'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { BackIcon } from './BackIcon'
import { prepareMapsWebrootAsync, selectIsMapsWebrootSettled, selectMapsHasCachedImages, selectMapsWebroot } from './map'
import { useLocalMapProxyServer } from './useLocalMapProxyServer'
import { useMapPosition } from './useMapPosition'
import { START_WALKING_DIRECTIONS_SCRIPT } from './walkingDirections'
import { buildMapWebViewKey, selectWebMapBaseUrl, selectWebMapUrlWithQueryParams, withFocus, withOfflineOrigin } from './webMapUrl'

/** The venue's interactive map: the operator's web page, from the local server on the phone if possible. */
export function MapScreen({ route: { params = {} } }: NativeStackScreenProps<MapRoutes, 'MapScreen'>) {
  const { focusRequestId, startWalkingDirections, backButton, presentationMode } = params
  // the local server passes the store's wait times to the page
  useFreshPoints()
  const handleDeepLink = useHandleDeepLink()
  const { position, reloadCount } = useMapPosition()
  const [loadedUrl, setLoadedUrl] = useState<string>()
  const { url, userAgent } = useMapPage(params, loadedUrl)
  const { top, right, left } = useSafeAreaInsets()
  const bottom = useCoveredHeight()
  // browsers give a covered screen no size, and the map page would keep that size: load the page when this screen is first visible. It may
  // be mounted before that, below the trail map
  const isFocused = useIsFocused()
  const [hasBeenFocused, setHasBeenFocused] = useState(isFocused)
  if (isFocused && !hasBeenFocused) setHasBeenFocused(true)

  return (
    <>
      <WebViewScreenContainer headerMode="noneSafeArea" presentationMode={presentationMode}>
        <ZuWebview
          key={`${buildMapWebViewKey(url ?? '', focusRequestId)} ${reloadCount}`}
          source={hasBeenFocused ? url : undefined}
          usesBrandColours
          userAgent={userAgent}
          enableGeoLocationPassthrough
          position={position}
          safeAreaInsets={{ top: 0, right, bottom, left }}
          injectedJavaScript={startWalkingDirections ? START_WALKING_DIRECTIONS_SCRIPT : undefined}
          onExternalUrl={handleDeepLink}
          onLoad={() => setLoadedUrl(url)}
          onError={() => {
            if (!loadedUrl) alert('Map Load Failed', 'Please check your internet connection and try again.')
          }}
        />
      </WebViewScreenContainer>
      {backButton && (
        <PressableScale
          accessibilityRole="button"
          accessibilityLabel={backButton.accessibilityLabel}
          onPress={() => navigateToNestedScreen(backButton.target)}
          style={{ position: 'absolute', top: top + 8, left: 20 }}
        >
          <BackIcon fill={Colours.colourWhite} chevronColor={Colours.colourPrimary} />
        </PressableScale>
      )}
    </>
  )
}

/** Returns the height that is always covered at the bottom. A tab bar counts only if it does not slide away when the guest drags the map. */
function useCoveredHeight() {
  const { isFloatingTabBar } = useResolvedTabBarConfig()
  const { mapScreen } = useZuBrand().overrides as { mapScreen?: { keepFloatingTabBarVisible?: boolean } }
  const keepVisibleWhileFocused = isFloatingTabBar && mapScreen?.keepFloatingTabBarVisible === true
  useTabBarVisibilityOnFocus({ keepVisibleWhileFocused })
  const { bottomOffset } = useFloatingTabBarBottomOffset()
  const { bottom } = useSafeAreaInsets()
  return keepVisibleWhileFocused ? bottomOffset : bottom
}

/** Returns no URL while the map is being prepared. With an empty URL, the web view shows an error. */
function useMapPage({ poiId, category }: { poiId?: string; category?: string }, loadedUrl?: string): { url?: string; userAgent?: string } {
  const dispatch = useAppDispatcher()
  useEffect(() => void dispatch(prepareMapsWebrootAsync()), [dispatch])

  const token = useAppSelector(selectRawAuthToken)?.accessToken
  const server = useLocalMapProxyServer(useAppSelector(selectWebMapBaseUrl), token)
  const isOfflineCapable = useAppSelector(selectWebMapVenueConfig)?.offlineCapable
  const webroot = useAppSelector(selectMapsWebroot)
  const isSettled = useAppSelector(selectIsMapsWebrootSettled)
  const hasCachedImages = useAppSelector(selectMapsHasCachedImages)
  const { isConnected } = useInternetAvailability()
  const mapUrl = useAppSelector(selectWebMapUrlWithQueryParams)
  if (!mapUrl) return { url: '' }

  const onlineUrl = withFocus(mapUrl, { poiId, category })
  // do not replace an online map that has loaded: the guest may be using it when the offline copy becomes ready
  if (!isOfflineCapable || loadedUrl === onlineUrl) return { url: onlineUrl }
  // wait for the offline copy: an online map would be replaced a moment later
  if (!isSettled || (webroot && server === undefined)) return {}
  if (!webroot || !server) return { url: onlineUrl }
  return { url: withOfflineOrigin(onlineUrl, hasCachedImages === true && !isConnected, server.origin), userAgent: server.userAgent }
}
