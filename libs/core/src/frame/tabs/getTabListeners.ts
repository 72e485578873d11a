import { getInitialStackScreenName } from '@core/ui/navigation/getInitialStackScreenName'
import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs'
import { type NavigationState, type ParamListBase, StackActions } from '@react-navigation/native'

type TabPresses = {
  screen: string
  navigation: BottomTabNavigationProp<ParamListBase>
  resetStackOnTabPress?: boolean
  onHomePress?: () => void
}

/** What a press on a tab does besides going there: back to the tab's first screen, and from there out of the venue. */
export function getTabListeners({ screen, navigation, resetStackOnTabPress, onHomePress }: TabPresses) {
  const leave = screen === 'Home' ? onHomePress : undefined
  // the bars themselves decide between the map and its menu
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
    // a tab that nobody has opened yet has no stack
    if (!stack?.key) return navigation.navigate(screen, { screen: getInitialStackScreenName(screen) })
    if (!isFocused) navigation.navigate(screen)
    if (stack.index) navigation.dispatch({ ...StackActions.popToTop(), target: stack.key })
  }
  return { tabPress }
}
