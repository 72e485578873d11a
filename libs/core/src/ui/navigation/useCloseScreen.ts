import { StackActions, useNavigation, useRoute } from '@react-navigation/native'

/** Takes this screen away and no other: it may lie under others by then, or have been closed by the guest. */
export function useCloseScreen() {
  const navigation = useNavigation()
  const { key } = useRoute()
  return () => {
    const stack = navigation.getState()
    const isThere = stack?.routes.some((route) => route.key === key)
    if (isThere) navigation.dispatch({ ...StackActions.pop(), source: key, target: stack?.key })
  }
}
