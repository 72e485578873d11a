import type { TextStyle } from 'react-native'

/** The letters of a style, without their size. */
export const faceOf = ({ fontFamily, fontWeight }: TextStyle): TextStyle => ({ fontFamily, fontWeight })
