import { useZuActivePalette } from '@core/brand/palettes'
import { useNavigation } from '@react-navigation/native'
import { SnapRow } from '@widgets/SnapRow'
import { View } from 'react-native'
import { ChooseRideCard } from './ChooseRideCard'
import { besideEmblem, type FastTrackColours } from './fastTrackLook'
import { ReservationItem } from './ReservationItem'
import type { TandriReservation } from './tandriResources'

type ReservationRowProps = { reservations: TandriReservation[]; colours: FastTrackColours; onChooseRide: () => void }

/** The times that the guest holds, and the way to the next one. */
export function ReservationRow({ reservations, colours, onChooseRide }: ReservationRowProps) {
  const navigation = useNavigation()
  const { primary } = useZuActivePalette()
  return (
    <View className="grow justify-center">
      {/* alone the row would take all the height, and hold its tiles at the top */}
      <View>
        {/* a browser that finds a new tile before the one it stands at would stay there */}
        <SnapRow key={reservations.map(({ data }) => data.id).join()} pageWidth={200} gap={12} inset={besideEmblem}>
          {reservations.map((item) => (
            <ReservationItem
              key={item.data.id}
              item={item}
              inkColour={primary}
              onPress={() => navigation.navigate('FastTrackUseReservationScreen', { reservationId: item.data.id })}
            />
          ))}
          <ChooseRideCard key="rides" colours={colours} onPress={onChooseRide} />
        </SnapRow>
      </View>
    </View>
  )
}
