import { View, type ViewProps } from 'react-native'

/** Tells a screen reader what an icon stands for. */
export const Tooltip = ({ label, ...view }: ViewProps & { label?: string }) => (
  <View accessible={Boolean(label)} accessibilityRole={label ? 'image' : undefined} accessibilityLabel={label} {...view} />
)
