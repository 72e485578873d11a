import { RemotePicture } from '@widgets/RemotePicture'
import { View } from 'react-native'

/** The guest's face in place of the profile's icon. */
export const FloatingProfileAvatar = ({ uri, ring }: { uri: string; ring: string }) => (
  <View style={{ width: 26, height: 26, borderRadius: 13, borderWidth: 2, borderColor: ring, overflow: 'hidden' }}>
    <RemotePicture source={uri} style={{ flex: 1, borderRadius: 11 }} />
  </View>
)
