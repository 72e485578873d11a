import { Image } from 'expo-image'
import { StyleSheet } from 'react-native'

export type PictureProps = {
  uri: string
  fit: 'cover' | 'contain'
  /** for drawings of a single colour */
  tintColor?: string
  onLoad: () => void
  onError: () => void
}

/** Fills what it is drawn in. */
export const Picture = ({ uri, fit, tintColor, onLoad, onError }: PictureProps) => (
  <Image source={uri} contentFit={fit} tintColor={tintColor} style={StyleSheet.absoluteFill} onLoad={onLoad} onError={onError} />
)
