import { Platform, View } from 'react-native'

/** An invisible title: in a browser the focus starts here, so that a screen reader announces the screen. */
export const HomeTitle = ({ text }: { text?: string }) =>
  Platform.OS === 'web' && text && <View role="heading" aria-label={text} className="absolute" />
