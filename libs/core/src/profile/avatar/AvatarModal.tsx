import { useZuComponents } from '@core/brand/components'
import type { IconComponent } from '@core/brand/Icons'
import { useZuActivePalette } from '@core/brand/palettes'
import { setUserAvatar } from '@core/state/session/user'
import { useAppDispatcher } from '@core/state/store/store'
import { useState } from 'react'
import { ScrollView } from 'react-native'
import { SaveSheet } from '../SaveSheet'

type AvatarModalProps = { titleId: string; isVisible: boolean; onClose: () => void; Icon?: IconComponent }

/** Lets the guest choose another avatar. */
export function AvatarModal({ titleId, isVisible, onClose, Icon }: AvatarModalProps) {
  const { canvas, primary, textSecondary } = useZuActivePalette()
  const dispatch = useAppDispatcher()
  const AvatarSelect = useZuComponents('AvatarSelect')
  const [chosen, setChosen] = useState('')

  function save() {
    dispatch(setUserAvatar(chosen))
    onClose()
  }
  return (
    <SaveSheet
      testID="avatar-modal"
      saveTestID="avatar-save"
      visible={isVisible}
      onClose={onClose}
      titleId={titleId}
      Icon={Icon}
      colours={{ sheet: canvas, head: primary, line: textSecondary, save: primary }}
      onSave={chosen ? save : undefined}
    >
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={{ flexGrow: 1 }}>
        {AvatarSelect && <AvatarSelect setValue={setChosen} />}
      </ScrollView>
    </SaveSheet>
  )
}
