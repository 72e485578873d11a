import type { TextStyle } from 'react-native'

/** The font of a style, without its size. */
export const fontOf = ({ fontFamily, fontWeight }: TextStyle): TextStyle => ({ fontFamily, fontWeight })
