import { MapPinIcon } from 'phosphor-react-native/src/icons/MapPin'
import { PersonSimpleWalkIcon } from 'phosphor-react-native/src/icons/PersonSimpleWalk'
import { RoundButton } from './RoundButton'

type DirectionsButtonsProps = {
  size: number
  background: string
  colour: string
  onLocatePress?: () => void
  onWalkingRoutePress?: () => void
}

/** Buttons that show the place of the event on the map, and the walking route to it. */
export const DirectionsButtons = ({ onLocatePress, onWalkingRoutePress, ...look }: DirectionsButtonsProps) => (
  <>
    {onLocatePress && <RoundButton {...look} label="View on map" Icon={MapPinIcon} onPress={onLocatePress} />}
    {onWalkingRoutePress && <RoundButton {...look} label="Walking route" Icon={PersonSimpleWalkIcon} onPress={onWalkingRoutePress} />}
  </>
)
