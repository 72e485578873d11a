import { Glyph } from '@core/ui/Glyph'
import { PressableScale } from '@widgets/PressableScale'
import { PlusCircleIcon } from 'phosphor-react-native/src/icons/PlusCircle'
import { View } from 'react-native'

type WalletButtonsProps = {
  colour: string
  /** colours of the dot that marks an active filter, and of the ring around it */
  badge?: string
  badgeRing?: string
  isFilterApplied: boolean
  onMenu: () => void
  onAdd: () => void
}

/** The buttons in the wallet's header. */
export const WalletButtons = ({ colour, badge, badgeRing, isFilterApplied, onMenu, onAdd }: WalletButtonsProps) => (
  <View className="flex-row pr-1.5">
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel="Wallet filters and options"
      aria-selected={isFilterApplied}
      onPress={onMenu}
      className="h-11 w-11 items-center justify-center"
    >
      <View>
        <Glyph name="filter-outline" size={24} color={colour} />
        {isFilterApplied && (
          <View
            className="absolute -right-0.5 -top-0.5 h-3 w-3 rounded-full border-[1.5px]"
            style={{ backgroundColor: badge, borderColor: badgeRing }}
          />
        )}
      </View>
    </PressableScale>
    <AddButton colour={colour} size={32} onPress={onAdd} />
  </View>
)

export const AddButton = ({ colour, size, onPress }: { colour: string; size: number; onPress: () => void }) => (
  <PressableScale
    accessibilityRole="button"
    accessibilityLabel="Add ticket or voucher"
    hitSlop={size < 24 ? 14 : undefined}
    onPress={onPress}
    className={size < 24 ? '' : 'h-11 w-11 items-center justify-center'}
  >
    <PlusCircleIcon size={size} color={colour} />
  </PressableScale>
)
