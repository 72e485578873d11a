import type { TextStyle } from 'react-native'

/** The font of a style without its size: the family of the host's cut, which is bold or light by itself, or else the weight. */
export const face = ({ fontFamily, fontWeight }: TextStyle): TextStyle => (fontFamily ? { fontFamily } : { fontWeight })
