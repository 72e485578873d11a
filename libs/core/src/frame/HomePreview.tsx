import { body2, h5, subtitle1 } from '@core/brand/typeScale'
import { selectAuthMode } from '@core/state/auth'
import { selectCurrentVenueCardOrderSorted } from '@core/state/homeCardOrder'
import { useAppSelector } from '@core/state/store'
import { useBlobImageFile } from '@core/state/useBlob'
import { useOIDCAuth } from '@core/state/useOIDCAuth'
import { selectAccountProfileLoaded, selectUserName } from '@core/state/user'
import { LoginButton } from '@core/ui/LoginButton'
import { selectVenueAddress } from '@core/venues/venueDetails'
import { PressableScale } from '@widgets/PressableScale'
import { RemotePicture } from '@widgets/RemotePicture'
import type { ImageSource } from 'expo-image'
import { Text, View } from 'react-native'

/** What the app knows of the guest and the venue, plainly, until the home screen comes. */
export function HomePreview() {
  const address = useAppSelector(selectVenueAddress)
  const cards = useAppSelector(selectCurrentVenueCardOrderSorted) ?? []
  return (
    <View className="gap-6">
      {address && <Text className={`${body2} text-center text-textSecondary`}>{address}</Text>}
      <Account />
      <View accessibilityRole="list" className="gap-3">
        {cards.map(({ id, collection = '', image, hero_carousel }) => (
          <Card key={id} title={collection} image={image ?? hero_carousel?.hero_carousel_items[0]?.image} />
        ))}
      </View>
    </View>
  )
}

function Account() {
  const { logout } = useOIDCAuth()
  const isAccount = useAppSelector(selectAuthMode) === 'credentialed'
  const isLoaded = useAppSelector(selectAccountProfileLoaded)
  const name = useAppSelector(selectUserName)
  if (!isAccount) return <LoginButton />
  return (
    <View className="items-center">
      <Text className={`${h5} text-textPrimary`}>Welcome{isLoaded && name ? `, ${name}` : ''}</Text>
      <PressableScale accessibilityRole="button" onPress={logout} className="h-11 justify-center px-4">
        <Text className={`${subtitle1} text-textPrimary underline`}>Log out</Text>
      </PressableScale>
    </View>
  )
}

function Card({ title, image }: { title: string; image?: string }) {
  const file = useBlobImageFile(image, true) as ImageSource | undefined
  const [first = '', ...rest] = title.replace(/_cards$/, '').replaceAll('_', ' ')
  return (
    <View accessibilityRole={'listitem' as 'none'} className="overflow-hidden rounded-2xl bg-g5">
      {image && <RemotePicture source={file} className="h-[120px] w-full" />}
      <Text className={`${h5} p-4 text-g0`}>{first.toUpperCase() + rest.join('')}</Text>
    </View>
  )
}
