import type { LookProps } from '@core/brand/useLook'
import { avatarSelectColours, avatarSelectVariants, NoAvatars, useLook, ZuText } from '@core/index'
import { useAvatarBaseUrl, useInternetAvailability } from '@core/screens'
import { AvatarOption, AvatarOptions } from '@widgets/AvatarOption'
import { useState } from 'react'
import { ScrollView, View } from 'react-native'
import { zanoAvatarGroups, zanoAvatars } from '../libs/venues/kit/avatarGroups'

type ZanoAvatarSelectProps = Pick<LookProps<typeof avatarSelectColours, typeof avatarSelectVariants>, 'zuColour'> & {
  /** receives the URL of the selected image */
  setValue: (url: string) => void
  baseUrl?: string
}

/** Shows the customer's avatars in groups. */
export function ZanoAvatarSelect({ setValue, baseUrl, zuColour }: ZanoAvatarSelectProps) {
  const { colours } = useLook({ zuColour }, avatarSelectColours, avatarSelectVariants)
  const { getAvatarUrl } = useAvatarBaseUrl({ baseUrl })
  const { isConnected } = useInternetAvailability()
  const [selected, setSelected] = useState<string>()

  if (!isConnected || !zanoAvatars.length) {
    return <NoAvatars isConnected={isConnected} isEmpty={!zanoAvatars.length} colour={colours.accent} />
  }

  function choose(avatar: string) {
    setSelected(avatar)
    setValue(getAvatarUrl(avatar))
  }
  return (
    <AvatarOptions label="Avatar" className="gap-2 py-4">
      {zanoAvatarGroups.map(({ title, avatars }) => (
        <View key={title}>
          {title !== '' && <ZuText component="Onboarding" element="avatarGroupTitle" text={title} style={{ paddingHorizontal: 16 }} />}
          {/* the scroll view itself needs no focus: browsers scroll it to the focused avatar */}
          <ScrollView horizontal showsHorizontalScrollIndicator={false} tabIndex={-1} contentContainerClassName="px-0.5">
            {avatars.map((avatar) => {
              const isSelected = avatar === selected
              return (
                <AvatarOption
                  key={avatar}
                  url={getAvatarUrl(avatar)}
                  colour={colours.accent}
                  isSelected={isSelected}
                  isTabStop={avatar === (selected ?? zanoAvatars[0])}
                  opacity={!selected || isSelected ? 1 : 0.6}
                  onPress={() => choose(avatar)}
                />
              )
            })}
          </ScrollView>
        </View>
      ))}
    </AvatarOptions>
  )
}
