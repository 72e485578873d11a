import { useZuActivePalette } from '@core/brand/palettes'
import { ZuText } from '@core/ui/ZuText'
import { Loader } from '@widgets/Loader'
import { View } from 'react-native'

type NoAvatarsProps = {
  /** null while that is not known */
  isConnected: boolean | null
  /** none are configured at all */
  isEmpty: boolean
  colour?: string
}

/** In place of the faces, while there are none to choose from. */
export function NoAvatars({ isConnected, isEmpty, colour }: NoAvatarsProps) {
  const { highlight } = useZuActivePalette()
  return (
    <View className="grow items-center justify-center gap-1 p-6">
      {isConnected === null && <Loader colour={colour ?? highlight} />}
      {isConnected !== null && isEmpty && <ZuText component="Onboarding" element="noInternetTitle" text="No avatars configured" />}
      {isConnected === false && !isEmpty && (
        <>
          <ZuText component="Onboarding" element="noInternetTitle" textId="NoInternet" />
          <ZuText component="Onboarding" element="noInternetDescription" textId="OnboardingNoInternetAvatar" />
        </>
      )}
    </View>
  )
}
