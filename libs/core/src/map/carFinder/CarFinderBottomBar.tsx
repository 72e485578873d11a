import { useZuComponents } from '@core/brand/components'
import type { IconComponent } from '@core/brand/Icons'
import { type LookProps, useLook } from '@core/brand/useLook'
import { createVariants } from '@core/brand/variants'
import { iconColourOn } from '@core/ui/iconColourOn'
import { ZuText } from '@core/ui/ZuText'
import { PressableScale } from '@widgets/PressableScale'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { carFinderColours } from './carFinderLook'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    CarFinderBottomBar: CarFinderBottomBarProps
  }
}

type CarFinderBottomBarProps = Pick<LookProps<typeof carFinderColours, typeof variants>, 'zuColour'> & {
  /** such as "Saved today at 15:12" */
  timeSaved: string
  onForgetLocation: () => void
  onWalkingIconPress: () => void
  CarIcon: IconComponent
  WalkingIcon: IconComponent
}

const variants = createVariants({
  base: 'flex-row items-center gap-4 px-4 pt-6',
  walk: 'absolute right-4 -top-7 h-14 w-14 items-center justify-center rounded-full',
})

/** Shows the time at which the car's location was saved, with buttons to walk to the car and to forget the location. */
export function CarFinderBottomBar({
  timeSaved,
  onForgetLocation,
  onWalkingIconPress,
  CarIcon,
  WalkingIcon,
  zuColour,
}: CarFinderBottomBarProps) {
  const { colours, classes } = useLook({ zuColour }, carFinderColours, variants)
  const { bottom } = useSafeAreaInsets()
  const Badge = useZuComponents('CarFinderBadge')
  const surface = String(colours.barBackground)
  const button = String(colours.iconBackground)
  return (
    <View testID="car-finder-bottom-bar" className={classes.base()} style={{ backgroundColor: surface, paddingBottom: 16 + bottom }}>
      {Badge && <Badge isBottomBar CarIcon={CarIcon} zuColour={zuColour} />}
      <View className="flex-1 gap-1">
        <ZuText component="CarFinder" element="bottomBarTitle" textId="YourVehicle" on={surface} />
        <ZuText component="CarFinder" element="bottomBarSubtext" text={timeSaved} on={surface} />
        <PressableScale accessibilityRole="button" onPress={onForgetLocation} className="min-h-11 justify-center self-start">
          <ZuText
            component="CarFinder"
            element="bottomBarButton"
            textId="ForgetLocation"
            on={surface}
            style={{ textDecorationLine: 'underline' }}
          />
        </PressableScale>
      </View>
      <PressableScale
        testID="routefinding-button"
        accessibilityRole="button"
        accessibilityLabel="Walk to your vehicle"
        onPress={onWalkingIconPress}
        className={classes.walk()}
        style={{ backgroundColor: button, boxShadow: '0 2px 4px rgba(0, 0, 0, 0.16)' }}
      >
        <WalkingIcon width={24} height={24} color={iconColourOn(button, String(colours.icon))} />
      </PressableScale>
    </View>
  )
}
