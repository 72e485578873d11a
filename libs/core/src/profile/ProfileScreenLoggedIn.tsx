import { useZuComponents } from '@core/brand/components'
import { useZuActivePalette } from '@core/brand/palettes'
import { useResolveText } from '@core/brand/texts'
import { useFirstColour } from '@core/brand/useLook'
import { selectShowAccountDeletion, selectShowAccountEditing } from '@core/state/content/dynamicConfig'
import { selectActiveVenueId } from '@core/state/content/venueSelection'
import { selectUserEmail } from '@core/state/session/auth'
import { useOIDCAuth } from '@core/state/session/useOIDCAuth'
import { selectUserName } from '@core/state/session/user'
import { selectLoginEnabled } from '@core/state/store/app'
import { useAppSelector } from '@core/state/store/store'
import DialogToast, { type DialogAction } from '@core/ui/DialogToast'
import { useFloatingTabBarBottomOffset } from '@core/ui/tabs/tabBarVisibility'
import { ZuText } from '@core/ui/ZuText'
import { zuAlert } from '@core/ui/zuAlert'
import { InfoIcon } from 'phosphor-react-native/src/icons/Info'
import { SignOutIcon } from 'phosphor-react-native/src/icons/SignOut'
import { useState } from 'react'
import { type ImageSourcePropType, ScrollView, View } from 'react-native'
import { useDeleteAccount } from './account/useDeleteAccount'
import { ProfileHero } from './ProfileHero'
import { ProfileMenu } from './ProfileMenu'
import { PreferencesModal } from './preferences/PreferencesModal'
import type { LoggedInSettings, ProfileMenuItemKind } from './profileOverrides'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    ProfileScreenLoggedIn: ProfileScreenLoggedInProps
  }
}

type ProfileScreenLoggedInProps = {
  heroImageSource: ImageSourcePropType
  config?: LoggedInSettings
  /** opens the questionnaire immediately */
  showModal?: boolean
}

const defaultItems: ProfileMenuItemKind[] = ['carFinder', 'birthday', 'deleteAccount', 'logout']

/** The profile of signed-in guests, and of all guests if the app has no accounts. */
export function ProfileScreenLoggedIn({ heroImageSource, config = {}, showModal = false }: ProfileScreenLoggedInProps) {
  const { hero, tiles, menuItems = defaultItems } = config
  const { textSecondary } = useZuActivePalette()
  const name = useAppSelector(selectUserName)
  const email = useAppSelector(selectUserEmail)
  const venueId = useAppSelector(selectActiveVenueId)
  const lineColour = useFirstColour('colourBorder', 'textSecondary', '#D1D5DB')
  const iconColour = useFirstColour('colourMenuItemIcon', 'colourPrimary', 'primary', '#111827')
  const Tiles = useZuComponents('Tiles')
  const { bottomOffset } = useFloatingTabBarBottomOffset()
  const [isPreferencesOpen, setPreferencesOpen] = useState(showModal)
  const items = useOfferedItems(menuItems)
  const { actions, dialog, isDeleting } = useAccountDialogs()
  return (
    <ScrollView testID="profileScreen" className="flex-1 bg-canvas" contentContainerStyle={{ paddingBottom: bottomOffset + 16 }}>
      <ProfileHero source={heroImageSource} settings={hero} />
      {/* moved up towards the avatar, which ends above the bottom of the hero */}
      <View className="-mt-5 items-center gap-1 px-4">
        <ZuText
          accessibilityRole="header"
          component="Profile"
          element="title"
          textId="GoodAfternoon"
          textAddOn={name}
          style={{ textAlign: 'center' }}
        />
        {email && <ZuText component="Profile" element="email" text={email} style={{ color: textSecondary }} />}
      </View>
      {tiles?.visible !== false && Tiles && <Tiles verticalSpacing={tiles?.verticalSpacing} />}
      <View className="pt-4">
        <ProfileMenu
          items={items}
          iconColour={iconColour}
          lineColour={lineColour}
          actions={actions}
          busy={isDeleting ? 'deleteAccount' : undefined}
        />
      </View>
      {dialog}
      <PreferencesModal
        titleId="SetupPreferences"
        isVisible={isPreferencesOpen}
        onClose={() => setPreferencesOpen(false)}
        venueId={venueId}
      />
    </ScrollView>
  )
}

/** Account rows need an app with accounts. If accounts can be edited, "deleteAccount" moves to the edit screen. */
function useOfferedItems(items: ProfileMenuItemKind[]) {
  const canLogin = useAppSelector(selectLoginEnabled)
  const canEdit = useAppSelector(selectShowAccountEditing)
  const canDelete = useAppSelector(selectShowAccountDeletion)
  const isOffered: Partial<Record<ProfileMenuItemKind, boolean>> = {
    editAccount: canLogin && canEdit,
    carFinder: true,
    birthday: true,
    deleteAccount: canLogin && canDelete && !canEdit,
    logout: canLogin,
  }
  return items.filter((item) => isOffered[item])
}

type Dialog = { title: string; message: string; Icon: typeof InfoIcon; actions: DialogAction[] }

/** Asks for confirmation before signing out or deleting the account. */
function useAccountDialogs() {
  const { primary } = useZuActivePalette()
  const { logout } = useOIDCAuth()
  const { executeDelete, loading: isDeleting } = useDeleteAccount(() => zuAlert('AccountDeletionSuccess', 'AccountDeletionSuccessMessage'))
  const resolveText = useResolveText()
  const [shown, setShown] = useState<Dialog>()
  const cancelAction = (label: string): DialogAction => ({ label, variant: 'cancel', onPress() {} })

  async function deleteAccount() {
    const { success } = await executeDelete()
    if (success) return
    setShown({
      title: 'Account Deletion Failed',
      message: resolveText('AccountDeletionFailedMessage'),
      Icon: InfoIcon,
      actions: [{ label: 'Ok', onPress() {} }],
    })
  }
  const actions = {
    deleteAccount: () =>
      setShown({
        title: 'Are you sure you want to delete \nyour account?',
        message:
          'Deleting this account will permanently remove all associated data and connected accounts.\n\nAccount deletion can take up to 30 days to process.',
        Icon: InfoIcon,
        actions: [cancelAction('Keep Account'), { label: 'Delete Account', onPress: deleteAccount }],
      }),
    logout: () =>
      setShown({
        title: 'Are you sure?',
        message: 'Logging out will limit access to some features. You can log back in anytime.',
        Icon: SignOutIcon,
        actions: [cancelAction('Cancel'), { label: 'Log out', onPress: logout }],
      }),
  }
  const dialog = shown && (
    <DialogToast
      visible
      title={shown.title}
      message={shown.message}
      icon={<shown.Icon size={24} color={primary} />}
      actions={shown.actions}
      onHide={() => setShown(undefined)}
    />
  )
  return { actions, dialog, isDeleting }
}
