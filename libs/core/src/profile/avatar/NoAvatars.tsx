import { useZuActivePalette } from '@core/brand/palettes'
import { ZuText } from '@core/ui/ZuText'
import { Loader } from '@widgets/Loader'
import { View } from 'react-native'

type NoAvatarsProps = {
  /** null while unknown */
  isConnected: boolean | null
  /** no avatars are configured */
  isEmpty: boolean
  colour?: string
}

/** Shown instead of the avatars: a spinner, or the reason why there are none. */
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
