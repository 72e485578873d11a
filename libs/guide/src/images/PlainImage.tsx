import { Image } from 'expo-image'
import { StyleSheet } from 'react-native'

export type PlainImageProps = {
  uri: string
  fit: 'cover' | 'contain'
  /** for icons with a single colour */
  tintColor?: string
  onLoad: () => void
  onError: () => void
}

/** An image that fills its parent. */
export const PlainImage = ({ uri, fit, tintColor, onLoad, onError }: PlainImageProps) => (
  <Image source={uri} contentFit={fit} tintColor={tintColor} style={StyleSheet.absoluteFill} onLoad={onLoad} onError={onError} />
)
