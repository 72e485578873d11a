import { type LookProps, useLook } from '@core/brand/useLook'
import { useCardImage } from '@core/home/useCardImage'
import { selectIsSignedIn } from '@core/state/session/auth'
import { selectLoginEnabled } from '@core/state/store/app'
import { useAppSelector } from '@core/state/store/store'
import { iconColourOn } from '@core/ui/iconColourOn'
import { PressableScale } from '@widgets/PressableScale'
import { RemoteImage } from '@widgets/RemoteImage'
import { UserIcon } from 'phosphor-react-native/src/icons/User'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { useResolvedUserAvatar } from './avatar/useResolvedUserAvatar'
import { profileFabColours, profileFabVariants } from './profileFabLook'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    ProfileFab: ProfileFabProps
  }
}

type ProfileFabProps = LookProps<typeof profileFabColours, typeof profileFabVariants> & {
  onPress?: () => void
  /** the guest has scrolled, so that cards may be under the button */
  scrolledPastThreshold?: boolean
  style?: StyleProp<ViewStyle>
}

/** Opens the profile, and shows the guest's avatar. Highlighted after scrolling if the guest could sign in. */
export function ProfileFab({ onPress, scrolledPastThreshold = false, style, ...look }: ProfileFabProps) {
  const { colours, classes } = useLook(look, profileFabColours, profileFabVariants)
  const { hasAvatar, resolvedAvatarUri } = useResolvedUserAvatar()
  const avatar = useCardImage(hasAvatar ? resolvedAvatarUri : undefined)
  const canSignIn = useAppSelector((state) => selectLoginEnabled(state) && !selectIsSignedIn(state))
  const isHighlighted = scrolledPastThreshold && canSignIn
  const { circleBackground = '#000000', iconScrolled = '#FFFFFF' } = colours
  const colour = isHighlighted ? iconColourOn(circleBackground, iconScrolled) : colours.icon
  return (
    <PressableScale
      testID="profile-fab"
      accessibilityRole="button"
      accessibilityLabel="Profile"
      onPress={onPress}
      className={classes.base()}
      style={style}
    >
      {avatar ? (
        <View style={{ width: 44, height: 44, borderRadius: 22, borderWidth: 2, borderColor: colour, overflow: 'hidden' }}>
          <RemoteImage source={avatar} style={{ width: 40, height: 40, borderRadius: 20 }} />
        </View>
      ) : (
        <View className={classes.iconContainer()}>
          {isHighlighted && (
            <View testID="profile-circle-background" className={classes.circleBackground()} style={{ backgroundColor: circleBackground }} />
          )}
          <View style={{ elevation: 1 }}>
            <UserIcon size={26} color={colour} />
          </View>
        </View>
      )}
    </PressableScale>
  )
}
