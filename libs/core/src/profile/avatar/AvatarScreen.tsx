import type { ProfileRoutes } from '@core/frame/stacks/ProfileStackNavigator'
import { useCloseScreen } from '@core/ui/navigation/useCloseScreen'
import { type RouteProp, useNavigation } from '@react-navigation/native'
import { useLayoutEffect, useState } from 'react'
import { View } from 'react-native'
import { EditButton } from '../EditButton'
import { AvatarModal } from './AvatarModal'

type AvatarScreenProps = { route: RouteProp<ProfileRoutes, 'AvatarScreen'> }

/** An empty screen for `AvatarModal`. It closes with the modal. */
export function AvatarScreen({ route }: AvatarScreenProps) {
  const navigation = useNavigation()
  const close = useCloseScreen()
  const [isOpen, setOpen] = useState(route.params?.isModalOpen === true)
  useLayoutEffect(() => {
    navigation.setOptions({ headerRight: () => <EditButton label="Change avatar" onPress={() => setOpen(true)} /> })
  }, [navigation])
  return (
    <View className="flex-1 bg-canvas">
      <AvatarModal
        titleId="ChangeAvatar"
        isVisible={isOpen}
        onClose={() => {
          setOpen(false)
          close()
        }}
      />
    </View>
  )
}
