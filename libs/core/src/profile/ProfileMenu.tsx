import { useZuComponents } from '@core/brand/components'
import { useZuActivePalette } from '@core/brand/palettes'
import { selectIsBirthdayMissing } from '@core/state/guest/userPreferences'
import { useAppSelector } from '@core/state/store/store'
import { iconColourOn } from '@core/ui/iconColourOn'
import { useNavigation } from '@react-navigation/native'
import { Loader } from '@widgets/Loader'
import { useState } from 'react'
import { View } from 'react-native'
import { BirthdayIconWithBadge } from './birthday/BirthdayIconWithBadge'
import { MenuItem } from './MenuItem'
import type { ProfileMenuItemKind } from './profileOverrides'
import { profileRows } from './profileRows'

type ProfileMenuProps = {
  items: ProfileMenuItemKind[]
  iconColour?: string
  lineColour?: string
  /** text ids that replace the default ones */
  texts?: Partial<Record<ProfileMenuItemKind, string>>
  /** for rows that open neither a screen nor the birthday sheet */
  actions?: Partial<Record<ProfileMenuItemKind, () => void>>
  /** the row whose action is still running */
  busy?: ProfileMenuItemKind
}

const BirthdayIcon = (props: { color?: string; width?: number; height?: number }) => (
  <BirthdayIconWithBadge Icon={profileRows.birthday.Icon} {...props} />
)

const Spinner = ({ color = '#111827' }: { color?: string }) => <Loader size={24} colour={color} />

/** Renders the given rows, in the order of `profileRows`. The birthday row shows only while the guest's birthday is missing. */
export function ProfileMenu({ items, iconColour, lineColour, texts, actions, busy }: ProfileMenuProps) {
  const { canvas, primary } = useZuActivePalette()
  const navigation = useNavigation()
  const isBirthdayMissing = useAppSelector(selectIsBirthdayMissing)
  const BirthdayModal = useZuComponents('BirthdayModal')
  const [isBirthdayOpen, setBirthdayOpen] = useState(false)
  const kinds = (Object.keys(profileRows) as ProfileMenuItemKind[]).filter(
    (kind) => items.includes(kind) && (kind !== 'birthday' || isBirthdayMissing),
  )
  const iconOf = (kind: ProfileMenuItemKind) => {
    if (kind === busy) return Spinner
    return kind === 'birthday' ? BirthdayIcon : profileRows[kind].Icon
  }
  function open(kind: ProfileMenuItemKind) {
    if (kind === busy) return
    const { opens } = profileRows[kind]
    if (opens) navigation.navigate(opens)
    else if (kind === 'birthday') setBirthdayOpen(true)
    else actions?.[kind]?.()
  }
  return (
    <View>
      {kinds.map((kind, index) => (
        <MenuItem
          key={kind}
          Icon={iconOf(kind)}
          iconColor={iconColourOn(canvas, iconColour ?? primary, primary)}
          textId={texts?.[kind] ?? profileRows[kind].textId}
          style={{ borderColor: lineColour, borderBottomWidth: 1, borderTopWidth: index ? 0 : 1 }}
          onTap={() => open(kind)}
        />
      ))}
      {BirthdayModal && (
        <BirthdayModal BirthdayIcon={profileRows.birthday.Icon} isVisible={isBirthdayOpen} onClose={() => setBirthdayOpen(false)} />
      )}
    </View>
  )
}
