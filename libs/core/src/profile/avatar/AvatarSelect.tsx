import { useAppConfig } from '@core/brand/appConfig'
import { type LookProps, useLook } from '@core/brand/useLook'
import { useInternetAvailability } from '@core/state/session/useInternetAvailability'
import { AvatarOption, AvatarOptions } from '@widgets/AvatarOption'
import { useState } from 'react'
import { View } from 'react-native'
import { avatarSelectColours, avatarSelectVariants } from './avatarSelectLook'
import { NoAvatars } from './NoAvatars'
import { useAvatarBaseUrl } from './useAvatarBaseUrl'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    AvatarSelect: AvatarSelectProps
  }
}

type AvatarSelectProps = LookProps<typeof avatarSelectColours, typeof avatarSelectVariants> & {
  /** called with the URL of the chosen image */
  setValue: (url: string) => void
  /** how many avatars to show; defaults to all */
  count?: number
  /** for avatars given as file names: the folder of the app or venue is added to this URL; defaults to the venue's URL */
  baseUrl?: string
  /** file names or URLs; defaults to those in the app's configuration */
  avatars?: string[]
}

const avatarsPerRow = 4

export function AvatarSelect({ setValue, count, baseUrl, avatars, ...look }: AvatarSelectProps) {
  const { colours, classes } = useLook(look, avatarSelectColours, avatarSelectVariants)
  const configured = useAppConfig().avatars
  const { getAvatarUrl } = useAvatarBaseUrl({ baseUrl })
  const { isConnected } = useInternetAvailability()
  const [selected, setSelected] = useState<number>()

  const available = avatars?.length ? avatars : configured
  if (!isConnected || !available.length) return <NoAvatars isConnected={isConnected} isEmpty={!available.length} colour={colours.accent} />

  function choose(index: number) {
    const avatar = available[index]
    if (!avatar) return
    setSelected(index)
    setValue(getAvatarUrl(avatar))
  }
  const shown = available.slice(0, count)
  const rows = Array.from({ length: Math.ceil(shown.length / avatarsPerRow) }, (_, row) => row * avatarsPerRow)
  return (
    <AvatarOptions label="Avatar" className={`${classes.container()} pb-4`}>
      {rows.map((start) => (
        <View key={start} className={classes.row()}>
          {Array.from({ length: avatarsPerRow }, (_, column) => start + column).map((index) => {
            const avatar = shown[index]
            return (
              <View key={index} className={classes.item()}>
                {avatar !== undefined && (
                  <AvatarOption
                    testID={`avatar-item-${index}`}
                    url={getAvatarUrl(avatar)}
                    colour={colours.accent}
                    ringClassName={classes.ring()}
                    isSelected={index === selected}
                    isTabStop={index === (selected ?? 0)}
                    opacity={selected === undefined || index === selected ? 1 : 0.3}
                    onPress={() => choose(index)}
                  />
                )}
              </View>
            )
          })}
        </View>
      ))}
    </AvatarOptions>
  )
}
