import { useZuActivePalette } from '@core/brand/palettes'
import { selectUserAvatar } from '@core/state/session/user'
import { useAppSelector } from '@core/state/store/store'
import { iconColourOn } from '@core/ui/iconColourOn'
import { RemoteImage } from '@widgets/RemoteImage'
import { UserIcon } from 'phosphor-react-native/src/icons/User'

type GuestAvatarProps = {
  size: number
  /** background colour */
  surface: string
}

/** The chosen avatar, or an icon if there is none. */
export function GuestAvatar({ size, surface }: GuestAvatarProps) {
  const avatar = useAppSelector(selectUserAvatar)
  const { primary } = useZuActivePalette()
  if (!avatar) return <UserIcon size={size / 2} color={iconColourOn(surface, primary)} />
  return <RemoteImage source={avatar} style={{ width: size, height: size, borderRadius: size / 2 }} />
}
