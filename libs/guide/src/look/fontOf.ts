import type { TextStyle } from 'react-native'

/** The font of a style, without its size. A font family has a single weight here, so it replaces `fontWeight`. */
export const fontOf = ({ fontFamily, fontWeight }: TextStyle): TextStyle => (fontFamily ? { fontFamily } : { fontWeight })
