import { body1, h4Semibold } from '@core/brand/typeScale'
import { useFirstColour } from '@core/brand/useLook'
import { EmptyState } from '@core/ui/EmptyState'
import { ScreenBar } from '@core/ui/ScreenBar'
import { useFloatingTabBarBottomOffset } from '@core/ui/tabs/tabBarVisibility'
import { HeaderShownContext } from '@react-navigation/elements'
import { useNavigation, useNavigationState, useRoute } from '@react-navigation/native'
import { TrafficConeIcon } from 'phosphor-react-native/src/icons/TrafficCone'
import { useContext } from 'react'
import { View } from 'react-native'
import { PageTitle } from './PageTitle'

const words = (text: string, brandClassName: string) => ({ component: 'ComingScreen', element: 'text', text, brandClassName })

/** "EventDetailScreen" reads "Event Detail". */
const titleOf = (route: string) => route.replace(/Screen$/, '').replace(/(?<=[a-z])(?=[A-Z])/g, ' ')

/** Stands in for a screen that is still to come. */
export function ComingScreen() {
  const { name } = useRoute()
  const navigation = useNavigation()
  const hasBar = useContext(HeaderShownContext)
  // the first screen of a tab has the bar for its way back
  const isFirstOfTab = useNavigationState(({ index }) => index === 0) && navigation.getParent()?.getState().type === 'tab'
  const ink = useFirstColour('textPrimary')
  const { bottomOffset } = useFloatingTabBarBottomOffset()
  const title = titleOf(name)
  return (
    <View className="flex-1 bg-canvas">
      {!hasBar && (
        <ScreenBar chevron={ink} onBack={navigation.canGoBack() && !isFirstOfTab ? navigation.goBack : undefined}>
          <PageTitle text={title} />
        </ScreenBar>
      )}
      <EmptyState
        icon={TrafficConeIcon}
        covered={bottomOffset}
        title={words(`${title} is on its way`, `${h4Semibold} text-textPrimary`)}
        text={words('You will find it here after one of the next updates.', `${body1} text-textSecondary`)}
      />
    </View>
  )
}
