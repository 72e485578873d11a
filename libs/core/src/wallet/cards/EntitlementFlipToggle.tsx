/*
 * Draws a round button whose label names what a press leads to, not what is visible now: "Show
 * barcode" while the card shows its back. It keeps no state; the parent passes `flipped` and
 * changes it in `onPress`.
 */
import { type LookProps, useLook } from '@core/brand/useLook'
import { Glyph } from '@core/ui/Glyph'
import { iconColourOn } from '@core/ui/iconColourOn'
import { CircularButton } from '@widgets/CircularButton'
import { entitlementFlipToggleColours, entitlementFlipToggleVariants } from './cardLooks'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    EntitlementFlipToggle: EntitlementFlipToggleProps
  }
}

type EntitlementFlipToggleProps = LookProps<typeof entitlementFlipToggleColours, typeof entitlementFlipToggleVariants> & {
  flipped: boolean
  onPress: () => void
}

export function EntitlementFlipToggle({ flipped, onPress, ...look }: EntitlementFlipToggleProps) {
  // The look may leave `icon` undefined, in which case white is the preferred colour.
  const { colours, classes } = useLook(look, entitlementFlipToggleColours, entitlementFlipToggleVariants)
  return (
    <CircularButton label={flipped ? 'Show barcode' : 'Show details'} onPress={onPress} className={classes.button()}>
      <Glyph name="information-circle" size={24} color={iconColourOn('#595959', colours.icon ?? '#FFFFFF')} />
    </CircularButton>
  )
}
