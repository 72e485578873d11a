import { useZuComponents } from '@core/brand/components'
import { selectBirthdayTag } from '@core/state/guest/userPreferences'
import { useAppSelector } from '@core/state/store/store'
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { View } from 'react-native'
import { BirthdayIconWithBadge } from './birthday/BirthdayIconWithBadge'
import { MenuItem } from './MenuItem'
import type { ProfileMenuItemKind } from './profileOverrides'
import { profileRows } from './profileRows'

type ProfileMenuProps = {
  items: ProfileMenuItemKind[]
  iconColour?: string
  line?: string
  /** in place of a row's own text */
  texts?: Partial<Record<ProfileMenuItemKind, string>>
  /** what rows do that lead to no screen */
  actions?: Partial<Record<ProfileMenuItemKind, () => void>>
}

const BirthdayIcon = (props: { color?: string; width?: number; height?: number }) => (
  <BirthdayIconWithBadge Icon={profileRows.birthday.Icon} {...props} />
)

/** Some of the profile's rows. The one for the birthday goes when that is known. */
export function ProfileMenu({ items, iconColour, line, texts, actions }: ProfileMenuProps) {
  const navigation = useNavigation()
  const hasBirthday = useAppSelector(selectBirthdayTag) !== undefined
  const BirthdayModal = useZuComponents('BirthdayModal')
  const [isBirthdayOpen, setBirthdayOpen] = useState(false)
  const kinds = (Object.keys(profileRows) as ProfileMenuItemKind[]).filter(
    (kind) => items.includes(kind) && !(kind === 'birthday' && hasBirthday),
  )
  function open(kind: ProfileMenuItemKind) {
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
          Icon={kind === 'birthday' ? BirthdayIcon : profileRows[kind].Icon}
          iconColor={iconColour}
          textId={texts?.[kind] ?? profileRows[kind].textId}
          style={{ borderColor: line, borderBottomWidth: 1, borderTopWidth: index ? 0 : 1 }}
          onTap={() => open(kind)}
        />
      ))}
      {BirthdayModal && (
        <BirthdayModal BirthdayIcon={profileRows.birthday.Icon} isVisible={isBirthdayOpen} onClose={() => setBirthdayOpen(false)} />
      )}
    </View>
  )
}
