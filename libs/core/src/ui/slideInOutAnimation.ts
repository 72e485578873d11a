import { Animated, Easing } from 'react-native'

/** Slides one view out by `distance` while the next one slides in to 0. `direction` is the side that the next one comes from. */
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
