import { Text, type TextProps } from 'react-native'

/** Grows with the guest's letters, up to twice its size. */
export const EventText = (props: TextProps) => <Text maxFontSizeMultiplier={2} {...props} />
