import { Animated, Easing } from 'react-native'

/** Moves one strip out by `distance` while the next one, placed beside it, comes to rest at 0. `direction`: the side that it comes from. */
export function slideInOutAnimation(
  incoming: Animated.Value,
  outgoing: Animated.Value,
  direction: 'left' | 'right',
  distance: number,
  onDone: () => void,
) {
  const slide = (value: Animated.Value, toValue: number) =>
    Animated.timing(value, { toValue, duration: 300, easing: Easing.out(Easing.ease), useNativeDriver: false })

  Animated.parallel([slide(outgoing, direction === 'left' ? distance : -distance), slide(incoming, 0)]).start(({ finished }) => {
    if (finished) onDone()
  })
}
