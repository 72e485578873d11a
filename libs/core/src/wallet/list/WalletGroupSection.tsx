import { type LookProps, useLook } from '@core/brand/useLook'
import { Glyph } from '@core/ui/Glyph'
import { iconColourOn } from '@core/ui/iconColourOn'
import { ZuText } from '@core/ui/ZuText'
import { PressableScale } from '@widgets/PressableScale'
import { View } from 'react-native'
import { walletGroupSectionColours, walletGroupSectionVariants } from './walletLooks'

type WalletGroupSectionProps = LookProps<typeof walletGroupSectionColours, typeof walletGroupSectionVariants> & {
  label?: string
  labelTextId?: string
  count: number
  expanded: boolean
  onToggle: () => void
}

/** A header that collapses and expands a group of cards. */
export function WalletGroupSection({ label, labelTextId, count, expanded, onToggle, ...look }: WalletGroupSectionProps) {
  const { colours, classes } = useLook(look, walletGroupSectionColours, walletGroupSectionVariants)
  const { headerBackground = '#FFFFFF', chevron = '#000000' } = colours
  return (
    <PressableScale
      accessibilityRole="button"
      aria-expanded={expanded}
      onPress={onToggle}
      className={classes.base()}
      style={{ backgroundColor: headerBackground }}
    >
      <View className={classes.header()}>
        <ZuText
          component="WalletGroupSection"
          element="label"
          text={labelTextId ? undefined : label}
          textId={labelTextId}
          numberOfLines={1}
          on={headerBackground}
          style={{ flexShrink: 1 }}
        />
        <ZuText component="WalletGroupSection" element="count" text={`  ·  ${count}`} on={headerBackground} />
      </View>
      <Glyph name={expanded ? 'chevron-down' : 'chevron-forward'} size={20} color={iconColourOn(headerBackground, chevron)} />
    </PressableScale>
  )
}
