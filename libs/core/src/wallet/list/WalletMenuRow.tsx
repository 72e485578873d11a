import { useZuActivePalette } from '@core/brand/palettes'
import { type LookProps, useLook } from '@core/brand/useLook'
import { Glyph, type GlyphName } from '@core/ui/Glyph'
import { iconColourOn, textColourOn } from '@core/ui/iconColourOn'
import { ZuText } from '@core/ui/ZuText'
import { PressableScale } from '@widgets/PressableScale'
import { View } from 'react-native'
import {
  walletMenuRowColours,
  walletMenuRowVariants,
  walletMenuSectionLabelVariants,
  walletMenuSeparatorColours,
  walletMenuSeparatorVariants,
} from './walletLooks'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    WalletMenuRow: WalletMenuRowProps
    WalletMenuSectionLabel: WalletMenuSectionLabelProps
    WalletMenuSeparator: LookProps<typeof walletMenuSeparatorColours, typeof walletMenuSeparatorVariants>
  }
}

type WalletMenuRowProps = LookProps<typeof walletMenuRowColours, typeof walletMenuRowVariants> & {
  icon: GlyphName
  /** a text id */
  label: string
  selected: boolean
  /** the current choice on the sheet that the row opens */
  detail?: string
  onPress: () => void
}

export function WalletMenuRow({ icon, label, selected, detail, onPress, ...look }: WalletMenuRowProps) {
  const { colours, classes } = useLook(look, walletMenuRowColours, walletMenuRowVariants)
  // `tertiary` is the background of the menu, which is light in some brands
  const { tertiary, textPrimary } = useZuActivePalette()
  // not `iconColourOn`: icons need less contrast than text, so icon and label could get different colours
  const foreground = textColourOn(tertiary, colours.icon ?? '#FFFFFF', textPrimary)
  return (
    <PressableScale accessibilityRole="button" aria-selected={selected} onPress={onPress} className={classes.row()}>
      <View className={classes.rowLeft()}>
        <Glyph name={icon} size={19} color={foreground} />
        <View className={classes.rowText()}>
          <ZuText component="WalletMenuRow" element="rowLabel" textId={label} numberOfLines={1} on={tertiary} />
          {detail && (
            <View className={classes.rowDetail()}>
              <ZuText component="WalletMenuRow" element="rowDetail" text={detail} numberOfLines={1} on={tertiary} />
            </View>
          )}
        </View>
      </View>
      {selected ? (
        <Glyph name="checkmark" size={18} color={foreground} />
      ) : (
        detail && <Glyph name="chevron-forward" size={15} color={iconColourOn(tertiary, colours.iconMuted ?? foreground, foreground)} />
      )}
    </PressableScale>
  )
}

type WalletMenuSectionLabelProps = {
  /** a text id */
  label: string
  zuStyle?: typeof walletMenuSectionLabelVariants
  className?: string
}

export const WalletMenuSectionLabel = ({ label, className, zuStyle = walletMenuSectionLabelVariants }: WalletMenuSectionLabelProps) => (
  <View className={zuStyle().base(className)}>
    <ZuText component="WalletMenuSectionLabel" element="sectionLabel" textId={label} on={useZuActivePalette().tertiary} />
  </View>
)

export function WalletMenuSeparator(look: LookProps<typeof walletMenuSeparatorColours, typeof walletMenuSeparatorVariants>) {
  const { colours, classes } = useLook(look, walletMenuSeparatorColours, walletMenuSeparatorVariants)
  return <View className={classes.base()} style={{ backgroundColor: colours.separator }} />
}
