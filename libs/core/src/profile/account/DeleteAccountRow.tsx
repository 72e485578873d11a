import { useZuActivePalette } from '@core/brand/palettes'
import { useResolveText } from '@core/brand/texts'
import type { ProfileRoutes } from '@core/frame/stacks/ProfileStackNavigator'
import DialogToast, { type DialogAction } from '@core/ui/DialogToast'
import { textColourOn } from '@core/ui/iconColourOn'
import { ZuText } from '@core/ui/ZuText'
import { zuAlert } from '@core/ui/zuAlert'
import { useNavigation } from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { Loader } from '@widgets/Loader'
import { PressableScale } from '@widgets/PressableScale'
import { TrashIcon } from 'phosphor-react-native/src/icons/Trash'
import { useState } from 'react'
import { View } from 'react-native'
import { useDeleteAccount } from './useDeleteAccount'

/** Deletes the account after a confirmation, then closes the account screens. */
export function DeleteAccountRow({ className, colour }: { className: string; colour: string }) {
  const navigation = useNavigation<NativeStackNavigationProp<ProfileRoutes>>()
  const resolveText = useResolveText()
  const { canvas, textPrimary } = useZuActivePalette()
  const { executeDelete, loading } = useDeleteAccount(() => {
    navigation.popTo('ProfileScreen', { isPreferencesModalOpen: false })
    zuAlert('AccountDeletionSuccess', 'AccountDeletionSuccessMessage')
  })
  const [dialog, setDialog] = useState<'question' | 'failure'>()

  async function deleteAccount() {
    const { success } = await executeDelete()
    if (success) return
    // a guest who has left the screen must also learn that the account still exists
    if (navigation.isFocused()) setDialog('failure')
    else zuAlert('AccountDeletionFailed', 'AccountDeletionFailedMessage')
  }
  const action = (textId: string, variant: DialogAction['variant'], onPress = () => {}): DialogAction => ({
    label: resolveText(textId),
    variant,
    onPress,
  })
  const hasFailed = dialog === 'failure'
  return (
    <>
      <PressableScale
        testID="delete-account-button"
        accessibilityRole="button"
        disabled={loading}
        onPress={() => setDialog('question')}
        className={className}
      >
        <View className="h-6 w-6">{loading ? <Loader size={24} colour={colour} /> : <TrashIcon size={24} color={colour} />}</View>
        <ZuText
          component="EditAccount"
          element="actionLabel"
          textId="DeleteAccountAction"
          style={{ color: textColourOn(canvas, colour, textPrimary) }}
        />
      </PressableScale>
      <DialogToast
        visible={dialog !== undefined}
        title={resolveText(hasFailed ? 'AccountDeletionFailed' : 'AccountDeletionConfirmation')}
        message={resolveText(hasFailed ? 'AccountDeletionFailedMessage' : 'AccountDeletionConfirmationMessage')}
        onHide={() => setDialog(undefined)}
        actions={
          hasFailed ? [action('OK', 'confirm')] : [action('KeepAccount', 'cancel'), action('DeleteAccountAction', 'confirm', deleteAccount)]
        }
      />
    </>
  )
}
