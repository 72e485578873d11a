import { View, type ViewProps } from 'react-native'

/** Gives an icon an accessible name. Shows no text, despite its name. */
export const Tooltip = ({ label, ...view }: ViewProps & { label?: string }) => (
  <View accessible={Boolean(label)} accessibilityRole={label ? 'image' : undefined} accessibilityLabel={label} {...view} />
)
