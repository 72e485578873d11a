import { View, type ViewProps } from 'react-native'

/** Phones ignore these properties, and React Native's types do not know them. */
const fixedColours = { colorScheme: 'only light', forcedColorAdjust: 'none' } as object

/**
 * A view with a code in it, which keeps its colours. Otherwise, browsers replace them in dark mode and in high-contrast themes: the white
 * background turns black, but the black code stays. The "Smart Invert" setting of iPhones turns the code white on black.
 */
export const CodeView = ({ style, ...props }: ViewProps) => (
  <View accessibilityIgnoresInvertColors {...props} style={[fixedColours, style]} />
)
