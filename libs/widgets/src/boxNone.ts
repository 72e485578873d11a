import { StyleSheet } from 'react-native'

/** For a layer that takes touches only where it draws something. A browser knows it in a style sheet alone, not beside other styles. */
export const { boxNone } = StyleSheet.create({ boxNone: { pointerEvents: 'box-none' } })
