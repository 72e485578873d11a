import { StackActions, useNavigation, useRoute } from '@react-navigation/native'

/** Returns a function that closes this screen only, even if others cover it by then. Does nothing if the guest has already closed it. */
export function useCloseScreen() {
  const navigation = useNavigation()
  const { key } = useRoute()
  return () => {
    const stack = navigation.getState()
    const isOpen = stack?.routes.some((route) => route.key === key)
    if (isOpen) navigation.dispatch({ ...StackActions.pop(), source: key, target: stack?.key })
  }
}
