import { StackActions, useNavigation, useRoute } from '@react-navigation/native'

/** Takes this screen away and no other: it may lie under others by then, or have been closed by the guest. */
export function useCloseScreen() {
  const navigation = useNavigation()
  const { key } = useRoute()
  return () => navigation.dispatch({ ...StackActions.pop(), source: key, target: navigation.getState()?.key })
}
