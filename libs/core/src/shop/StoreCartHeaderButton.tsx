import { type LookProps, useLook } from '@core/brand/useLook'
import { Glyph } from '@core/ui/Glyph'
import { textColourOn } from '@core/ui/iconColourOn'
import { Loader } from '@widgets/Loader'
import { PressableScale } from '@widgets/PressableScale'
import { ScalableText, tightFontScale } from '@widgets/ScalableText'
import { View } from 'react-native'
import { storeCartHeaderButtonColours, storeCartHeaderButtonVariants } from './storeCartHeaderButtonLook'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    StoreCartHeaderButton: StoreCartHeaderButtonProps
  }
}

type StoreCartHeaderButtonProps = LookProps<typeof storeCartHeaderButtonColours, typeof storeCartHeaderButtonVariants> & {
  disabled?: boolean
  isLoading?: boolean
  itemQuantity: number
  onPress: () => void
}

/** The cart button in the store's header. */
export function StoreCartHeaderButton({ disabled = false, isLoading = false, itemQuantity, onPress, ...look }: StoreCartHeaderButtonProps) {
  const { colours, classes } = useLook(look, storeCartHeaderButtonColours, storeCartHeaderButtonVariants)
  const { icon = '#000000', badgeText = '#FFFFFF' } = colours
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel="Open cart"
      hitSlop={10}
      disabled={disabled}
      onPress={onPress}
      className={classes.base()}
    >
      {isLoading ? (
        <Loader size={20} colour={icon} />
      ) : (
        <View className={classes.iconContainer()}>
          <Glyph name="cart" size={26} color={icon} />
          {itemQuantity > 0 && (
            <View className={classes.badge()} style={{ backgroundColor: icon }}>
              <ScalableText
                maxFontSizeMultiplier={tightFontScale}
                className={classes.badgeText()}
                style={{ color: textColourOn(icon, badgeText) }}
              >
                {itemQuantity > 9 ? '9+' : itemQuantity}
              </ScalableText>
            </View>
          )}
        </View>
      )}
    </PressableScale>
  )
}
