import { ZuText } from '@core/ui/ZuText'
import { View } from 'react-native'
import { AddButton } from './WalletButtons'

/** Explains how to add tickets to the wallet. */
export function AddHint({ colour, surface, onAdd }: { colour: string; surface: string; onAdd: () => void }) {
  const text = (textId: string) => <ZuText component="TicketsAndVouchersScreen" element="addTicketsText" textId={textId} on={surface} />
  return (
    <View className="items-center">
      {text('AddTicketsText1')}
      <View className="flex-row items-center">
        {text('AddTicketsText2')}
        <AddButton colour={colour} size={16} onPress={onAdd} />
        {text('AddTicketsText3')}
      </View>
    </View>
  )
}
