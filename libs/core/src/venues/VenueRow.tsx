import { type LookProps, useLook } from '@core/brand/useLook'
import type { VenueDescriptor } from '@core/state/content/venueSelection'
import { CheckIcon } from '@core/ui/CheckIcon'
import { iconColourOn } from '@core/ui/iconColourOn'
import { ZuVenueBrandText } from '@core/ui/ZuVenueBrandText'
import { PressableScale } from '@widgets/PressableScale'
import { Image, View } from 'react-native'
import { LabelTag } from './LabelTag'
import { fill, selectedFrame } from './menuRow'
import { venueRowColours, venueRowVariants } from './venueRowLook'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    VenueRow: VenueRowProps
  }
}

export type VenueRowProps = LookProps<typeof venueRowColours, typeof venueRowVariants> & {
  item: VenueDescriptor
  isSelected: boolean
  onPress: () => void
}

/** Row of the venue menu, in the style of its venue. */
export function VenueRow({ item, isSelected, onPress, ...look }: VenueRowProps) {
  const { venueId, name, icon, selectionCard, switcherTag, switcherSubtitle, switcherRowBackgroundColour } = item
  const { colours, classes } = useLook(look, venueRowColours, venueRowVariants, { venue: venueId })
  const { rowBackground = '#000000', selectedRing = '#FFFFFF' } = colours
  const backgroundColor = switcherRowBackgroundColour ?? rowBackground
  const ring = iconColourOn(backgroundColor, selectedRing)
  const frame = isSelected ? selectedFrame(ring) : { borderColor: 'transparent' }
  const logo = icon ?? selectionCard?.logo
  return (
    <PressableScale
      accessibilityRole="button"
      aria-selected={isSelected}
      onPress={onPress}
      className={classes.row()}
      style={{ backgroundColor, ...frame }}
    >
      <View className={classes.thumbnail()} style={{ backgroundColor: colours.thumbnailBackground }}>
        {logo && <Image source={logo} resizeMode="contain" className={classes.thumbnailImage()} style={fill} />}
      </View>
      <View className={classes.rowText()}>
        <View className={classes.nameRow()}>
          <ZuVenueBrandText component="VenueSwitcher" element="item" text={name} venueId={venueId} on={backgroundColor} />
          <LabelTag text={switcherTag} venueId={venueId} />
        </View>
        {switcherSubtitle && (
          <ZuVenueBrandText
            component="VenueSwitcher"
            element="itemSubtitle"
            text={switcherSubtitle}
            venueId={venueId}
            on={backgroundColor}
          />
        )}
      </View>
      <View className={classes.checkmark()}>{isSelected && <CheckIcon width={16} height={12} fill={ring} />}</View>
    </PressableScale>
  )
}
