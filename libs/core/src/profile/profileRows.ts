import type { ProfileRoutes } from '@core/frame/stacks/ProfileStackNavigator'
import { CakeIcon } from 'phosphor-react-native/src/icons/Cake'
import { CarIcon } from 'phosphor-react-native/src/icons/Car'
import { PencilSimpleIcon } from 'phosphor-react-native/src/icons/PencilSimple'
import { QuestionIcon } from 'phosphor-react-native/src/icons/Question'
import { SignOutIcon } from 'phosphor-react-native/src/icons/SignOut'
import { TrashIcon } from 'phosphor-react-native/src/icons/Trash'
import type { ProfileMenuItemKind } from './profileOverrides'

/** All rows of the profile menus, in display order. */
export const profileRows = {
  editAccount: { Icon: PencilSimpleIcon, textId: 'EditAccount', opens: 'EditProfileScreen' },
  carFinder: { Icon: CarIcon, textId: 'MarkParkingSpot', opens: 'CarFinderScreen' },
  birthday: { Icon: CakeIcon, textId: 'Birthday', opens: undefined },
  // there is no FAQ page yet: a press does nothing
  faq: { Icon: QuestionIcon, textId: 'FAQs', opens: undefined },
  deleteAccount: { Icon: TrashIcon, textId: 'DeleteAccount', opens: undefined },
  logout: { Icon: SignOutIcon, textId: 'LogOut', opens: undefined },
} satisfies Record<ProfileMenuItemKind, { Icon: typeof CarIcon; textId: string; opens?: keyof ProfileRoutes }>
