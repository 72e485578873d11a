import { useZuBrand } from '@core/brand/brand'
import { useVenuePresence } from '@core/location/useVenuePresence'
import { selectEventCategories } from '@core/points/event'
import { navigateToPoiDetail } from '@core/points/navigation'
import { selectShowPlanMode } from '@core/state/content/dynamicConfig'
import { selectActiveVenueId } from '@core/state/content/venueSelection'
import { useAppSelector } from '@core/state/store/store'
import { APPLINK_BASE_URL } from '@core/ui/navigation/applinkUrl'
import { navigationRef } from '@core/ui/navigation/navigationRef'
import { useHandleDeepLink } from '@core/ui/navigation/useHandleDeepLink'
import { useFloatingTabBarBottomOffset } from '@core/ui/tabs/tabBarVisibility'
import { EventCmp } from '@events/detail/EventCmp'
import type { EventWithSchedules } from '@events/EventWithSchedules'
import { resolveMainImage } from '@events/eventImages'
import { CircularBackButton } from '@widgets/CircularBackButton'
import { Animated, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { GoToPlanButton } from './GoToPlanButton'
import { useEventLook } from './useEventLook'
import { useEventPlan } from './useEventPlan'

type EventDetailScreenProps = { route: { params: { event: EventWithSchedules } } }

const goBack = () => navigationRef.goBack()

/** This screen only opens `appNav` links, so it hides the button of an event that has none. */
const withUsefulButton = (event: EventWithSchedules) => (event.callToAction?.appNav ? event : { ...event, callToAction: undefined })

/** Details of one event. Keeps showing the event that it was opened with, even if the venue's programme changes. */
export function EventDetailScreen({ route: { params } }: EventDetailScreenProps) {
  const { event } = params
  const { colours, textStyles } = useEventLook()
  const { overrides } = useZuBrand()
  const categories = useAppSelector(selectEventCategories)
  const activeVenueId = useAppSelector(selectActiveVenueId)
  const presence = useVenuePresence()
  const openLink = useHandleDeepLink()
  const { top } = useSafeAreaInsets()
  const { animatedBottomSpacingStyle } = useFloatingTabBarBottomOffset()
  const hasPlan = useAppSelector(selectShowPlanMode)
  const plan = useEventPlan()

  const isUnderStatusBar = (overrides?.eventScreen as { hideSafeAreaHeader?: boolean } | undefined)?.hideSafeAreaHeader === true
  const hasImage = resolveMainImage(event) !== undefined
  const topInset = isUnderStatusBar ? top : 0
  return (
    <View style={{ flex: 1, paddingTop: isUnderStatusBar ? 0 : top, backgroundColor: colours.primary }}>
      <View testID="event-detail-content" style={{ flex: 1, backgroundColor: colours.canvas }}>
        {!hasImage && (
          // the button extends beyond this strip: `zIndex` keeps it above the page
          <View style={{ zIndex: 1, height: 52 + topInset, paddingTop: 20 + topInset, paddingLeft: 4 }}>
            <CircularBackButton accessibilityLabel="Back" onPress={goBack} />
          </View>
        )}
        <Animated.View testID="event-detail-tab-bar-spacing" style={[{ flex: 1 }, !hasPlan && animatedBottomSpacingStyle]}>
          <EventCmp
            event={withUsefulButton(event)}
            colours={colours}
            textStyles={textStyles}
            categories={categories}
            isInVenue={presence.status === 'inVenue' && presence.venueId === activeVenueId}
            ctaPressCallback={({ appNav }) => appNav && void openLink(appNav)}
            onLocatePress={(_, poiId) =>
              void openLink(`${APPLINK_BASE_URL}/venue/${activeVenueId}/map/poi?poiId=${encodeURIComponent(poiId)}`)
            }
            onWalkingRoutePress={(_, poiId) => navigateToPoiDetail(poiId, { startWalkingDirections: true })}
            // after scrolling down, the title appears in a bar, level with the back button
            topInset={hasImage ? 44 : 0}
            plan={hasPlan ? plan : undefined}
          />
        </Animated.View>
        {hasPlan && (
          <Animated.View
            testID="event-detail-plan-footer"
            style={[
              { paddingHorizontal: 24, paddingTop: 4, paddingBottom: 12, backgroundColor: colours.canvas },
              animatedBottomSpacingStyle,
            ]}
          >
            <GoToPlanButton surface={colours.primary} />
          </Animated.View>
        )}
        {hasImage && (
          <View style={{ position: 'absolute', top: 48, left: 20 }}>
            <CircularBackButton accessibilityLabel="Back" onPress={goBack} />
          </View>
        )}
      </View>
    </View>
  )
}
