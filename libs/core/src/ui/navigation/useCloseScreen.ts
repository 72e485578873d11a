import { StackActions, useNavigation, useRoute } from '@react-navigation/native'

/** Closes this screen only. By the time it is called, other screens may cover this one, or the guest may have closed it. */
export function useCloseScreen() {
  const navigation = useNavigation()
  const { key } = useRoute()
  return () => {
    const stack = navigation.getState()
    const isThere = stack?.routes.some((route) => route.key === key)
    if (isThere) navigation.dispatch({ ...StackActions.pop(), source: key, target: stack?.key })
  }
}
