import { getInitialStackScreenName } from '@core/ui/navigation/getInitialStackScreenName'
import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs'
import { type NavigationState, type ParamListBase, StackActions } from '@react-navigation/native'

type TabListenerOptions = {
  screen: string
  navigation: BottomTabNavigationProp<ParamListBase>
  resetStackOnTabPress?: boolean
  onHomePress?: () => void
}

/**
 * Handles presses on a tab. For Home, calls `onHomePress` if the home screen is already open. Otherwise, with `resetStackOnTabPress`, opens
 * the tab's first screen.
 */
export function getTabListeners({ screen, navigation, resetStackOnTabPress, onHomePress }: TabListenerOptions) {
  const leave = screen === 'Home' ? onHomePress : undefined
  // the tab bars handle the Map tab, because it may open a menu
  if (screen === 'Map' || !(leave || resetStackOnTabPress)) return {}

  function tabPress(event: { preventDefault(): void }) {
    const { index, routes } = navigation.getState()
    const stack = routes.find(({ name }) => name === screen)?.state as NavigationState | undefined
    const isFocused = routes[index]?.name === screen

    if (isFocused && leave && !stack?.index) {
      event.preventDefault()
      return leave()
    }
    if (!resetStackOnTabPress) return

    event.preventDefault()
    // a tab has no stack before it is first opened
    if (!stack?.key) return navigation.navigate(screen, { screen: getInitialStackScreenName(screen) })
    if (!isFocused) navigation.navigate(screen)
    if (stack.index) navigation.dispatch({ ...StackActions.popToTop(), target: stack.key })
  }
  return { tabPress }
}
