import type { Look } from '@core/brand/useLook'
import { avatarSelectColours, avatarSelectVariants, useAvatarBaseUrl, useInternetAvailability, useLook, ZuText } from '@core/index'
import { Loader } from '@widgets/Loader'
import { PressableScale } from '@widgets/PressableScale'
import { RemotePicture } from '@widgets/RemotePicture'
import { useState } from 'react'
import { ScrollView, View } from 'react-native'
import { zanoAvatarGroups, zanoAvatars } from '../libs/venues/kit/avatarGroups'

type ZanoAvatarSelectProps = Pick<Look<typeof avatarSelectColours, typeof avatarSelectVariants>, 'zuColour'> & {
  /** takes the address of the chosen picture */
  setValue: (address: string) => void
  baseUrl?: string
}

/** "guinea-pig.webp" as one says it. */
const inWords = (file: string) => file.replace(/\.\w+$/, '').replaceAll('-', ' ')

/** In place of the pictures, while there are none to choose from. */
function NoPictures({ isConnected, colour }: { isConnected: boolean | null; colour: string }) {
  if (isConnected === null) return <Loader colour={colour} />
  if (!zanoAvatars.length) return <ZuText component="Onboarding" element="noInternetTitle" text="No avatars configured" />
  return (
    <>
      <ZuText component="Onboarding" element="noInternetTitle" textId="NoInternet" />
      <ZuText component="Onboarding" element="noInternetDescription" textId="OnboardingNoInternetAvatar" />
    </>
  )
}

/** Offers the customer's faces by group, whatever list the caller has. */
export function ZanoAvatarSelect({ setValue, baseUrl, zuColour }: ZanoAvatarSelectProps) {
  const { colours, slot } = useLook({ zuColour }, avatarSelectColours, avatarSelectVariants)
  const { getAvatarUrl } = useAvatarBaseUrl({ baseUrl })
  const { isConnected } = useInternetAvailability()
  const [selected, setSelected] = useState<string>()

  if (!isConnected || !zanoAvatars.length)
    return (
      <View className="grow items-center justify-center gap-1 p-6">
        <NoPictures isConnected={isConnected} colour={colours.accent!} />
      </View>
    )

  function choose(avatar: string) {
    setSelected(avatar)
    setValue(getAvatarUrl(avatar))
  }
  return (
    <View className="gap-2 py-4">
      {zanoAvatarGroups.map(({ title, avatars }) => (
        <View key={title}>
          {title !== '' && <ZuText component="Onboarding" element="avatarGroupTitle" text={title} style={{ paddingHorizontal: 16 }} />}
          <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerClassName="px-0.5">
            {avatars.map((avatar) => {
              const isSelected = avatar === selected
              return (
                <PressableScale
                  key={avatar}
                  accessibilityRole="button"
                  accessibilityLabel={inWords(avatar)}
                  aria-selected={isSelected}
                  pressedOpacity={0.9}
                  onPress={() => choose(avatar)}
                  className="p-2"
                >
                  <View
                    className={slot.ring()}
                    style={{ borderColor: isSelected ? colours.accent : 'transparent', opacity: !selected || isSelected ? 1 : 0.6 }}
                  >
                    <RemotePicture source={getAvatarUrl(avatar)} className="h-16 w-16 rounded-full" />
                  </View>
                </PressableScale>
              )
            })}
          </ScrollView>
        </View>
      ))}
    </View>
  )
}
