import { type LookProps, useLook } from '@core/brand/useLook'
import { useZuBaseBrand } from '@core/brand/venueBrand'
import { CheckIcon } from '@core/ui/CheckIcon'
import { ZuText } from '@core/ui/ZuText'
import { PressableScale } from '@widgets/PressableScale'
import { Image, type ImageSourcePropType, View } from 'react-native'
import { allVenuesRowColours, allVenuesRowVariants } from './allVenuesRowLook'
import { fill, selectedFrame } from './menuRow'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    AllVenuesRow: AllVenuesRowProps
  }
}

type AllVenuesRowProps = LookProps<typeof allVenuesRowColours, typeof allVenuesRowVariants> & {
  isSelected: boolean
  appIcon?: ImageSourcePropType
  onPress: () => void
}

/** Row of the venue menu that returns to the list of venues. */
export function AllVenuesRow({ isSelected, appIcon, onPress, ...look }: AllVenuesRowProps) {
  const { colours, classes } = useLook(look, allVenuesRowColours, allVenuesRowVariants, { brand: 'base' })
  const { fonts } = useZuBaseBrand()
  const frame = isSelected ? selectedFrame(colours.selectedRing) : { borderColor: colours.hairline }
  return (
    <PressableScale
      accessibilityRole="button"
      aria-selected={isSelected}
      onPress={onPress}
      className={classes.row()}
      style={{ backgroundColor: colours.allVenuesBg, ...frame }}
    >
      <View className={classes.accentBar()} style={{ backgroundColor: colours.allVenuesAccent }} />
      {appIcon && (
        <View
          className={classes.thumbnail('border')}
          style={{ borderColor: colours.hairline, backgroundColor: colours.thumbnailBackground }}
        >
          <Image source={appIcon} resizeMode="contain" className={classes.thumbnailImage()} style={fill} />
        </View>
      )}
      <View className={classes.rowText()}>
        <ZuText
          component="VenueSwitcher"
          element="item"
          textId="allVenuesLabel"
          style={{ color: colours.allVenuesText, fontFamily: fonts?.bold }}
        />
      </View>
      <View className={classes.checkmark()}>{isSelected && <CheckIcon width={16} height={12} fill={colours.allVenuesAccent} />}</View>
    </PressableScale>
  )
}
