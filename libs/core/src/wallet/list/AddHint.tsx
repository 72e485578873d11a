import { ZuText } from '@core/ui/ZuText'
import { View } from 'react-native'
import { AddButton } from './WalletButtons'

const Words = ({ textId }: { textId: string }) => <ZuText component="TicketsAndVouchersScreen" element="addTicketsText" textId={textId} />

/** Says how tickets get into the wallet. */
export const AddHint = ({ colour, onAdd }: { colour: string; onAdd: () => void }) => (
  <View className="items-center">
    <Words textId="AddTicketsText1" />
    <View className="flex-row items-center">
      <Words textId="AddTicketsText2" />
      <AddButton colour={colour} size={16} onPress={onAdd} />
      <Words textId="AddTicketsText3" />
    </View>
  </View>
)
