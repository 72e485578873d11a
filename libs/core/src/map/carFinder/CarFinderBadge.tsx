import type { IconComponent } from '@core/brand/Icons'
import { type LookProps, useLook } from '@core/brand/useLook'
import { createVariants } from '@core/brand/variants'
import { iconColourOn } from '@core/ui/iconColourOn'
import { ZuText } from '@core/ui/ZuText'
import { View } from 'react-native'
import { carFinderColours } from './carFinderLook'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    CarFinderBadge: CarFinderBadgeProps
  }
}

type CarFinderBadgeProps = Pick<LookProps<typeof carFinderColours, typeof variants>, 'zuColour'> & {
  /** adds a white border, and shows the label */
  isActive?: boolean
  /** hides the label, because the bar shows the same text */
  isBottomBar?: boolean
  CarIcon: IconComponent
}

const variants = createVariants({ base: 'items-center gap-1', icon: 'h-12 w-12 items-center justify-center rounded-full' })

export function CarFinderBadge({ isActive = false, isBottomBar = false, CarIcon, zuColour }: CarFinderBadgeProps) {
  const { colours, classes } = useLook({ zuColour }, carFinderColours, variants)
  const { iconBackground } = colours
  return (
    <View className={classes.base()}>
      <View
        testID="car-icon-container"
        className={classes.icon()}
        style={{ backgroundColor: iconBackground, borderWidth: isActive ? 4 : 0, borderColor: '#FFFFFF' }}
      >
        <CarIcon width={24} height={24} color={iconColourOn(String(iconBackground), String(colours.icon))} />
      </View>
      {!isBottomBar && (
        <View testID="badge-label" className="rounded-full bg-white px-3 py-1" style={{ opacity: isActive ? 1 : 0 }}>
          <ZuText component="CarFinder" element="carFinderBadge" textId="YourVehicle" on="#FFFFFF" />
        </View>
      )}
    </View>
  )
}
