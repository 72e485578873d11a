import { StyleSheet } from 'react-native'

/** For a layer that takes touches only on its children. Browsers support it only in a style sheet, not as an inline style. */
export const { boxNone } = StyleSheet.create({ boxNone: { pointerEvents: 'box-none' } })
