import { useZuActivePalette } from '@core/brand/palettes'
import { useNavigation } from '@react-navigation/native'
import { SnapRow } from '@widgets/SnapRow'
import { View } from 'react-native'
import { ChooseRideCard } from './ChooseRideCard'
import { contentLeft, type FastTrackColours } from './fastTrackLook'
import { ReservationItem } from './ReservationItem'
import type { TandriReservation } from './tandriResources'

type ReservationRowProps = { reservations: TandriReservation[]; colours: FastTrackColours; onChooseRide: () => void }

/** The guest's reservations, and a card for choosing another ride. */
export function ReservationRow({ reservations, colours, onChooseRide }: ReservationRowProps) {
  const navigation = useNavigation()
  const { primary } = useZuActivePalette()
  return (
    <View className="grow justify-center">
      {/* without this view the row would fill the height and align its tiles at the top */}
      <View>
        {/* the key resets the scroll position: a browser would stay at the current tile when a new one is inserted before it */}
        <SnapRow key={reservations.map(({ data }) => data.id).join()} pageWidth={200} gap={12} inset={contentLeft}>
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
