import { Platform, View } from 'react-native'

/** Who sees a home knows it by its picture. In a browser the focus begins here, so that who hears it knows it, too. */
export const HomeTitle = ({ text }: { text?: string }) =>
  Platform.OS === 'web' && text && <View role="heading" aria-label={text} className="absolute" />
