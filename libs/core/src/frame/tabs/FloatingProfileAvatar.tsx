import { RemoteImage, type RemoteImageSource } from '@widgets/RemoteImage'
import { View } from 'react-native'

/** The guest's avatar, which replaces the icon of the Profile tab. */
export const FloatingProfileAvatar = ({ source, ring }: { source: RemoteImageSource; ring: string }) => (
  <View style={{ width: 26, height: 26, borderRadius: 13, borderWidth: 2, borderColor: ring, overflow: 'hidden' }}>
    <RemoteImage source={source} style={{ flex: 1, borderRadius: 11 }} />
  </View>
)
