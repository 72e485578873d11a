import { Image } from 'expo-image'
import { StyleSheet } from 'react-native'

export type PictureProps = {
  uri: string
  fit: 'cover' | 'contain'
  /** for icons with a single colour */
  tintColor?: string
  onLoad: () => void
  onError: () => void
}

/** An image that fills its parent. */
export const Picture = ({ uri, fit, tintColor, onLoad, onError }: PictureProps) => (
  <Image source={uri} contentFit={fit} tintColor={tintColor} style={StyleSheet.absoluteFill} onLoad={onLoad} onError={onError} />
)
