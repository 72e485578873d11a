import type { TextStyle } from 'react-native'

/** The cut that a style is set in, for a text of another size. A weight alone would leave the host's font. */
export const face = ({ fontFamily, fontWeight }: TextStyle): TextStyle => (fontFamily ? { fontFamily } : { fontWeight })
