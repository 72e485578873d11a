import { ZuText } from '@core/ui/ZuText'
import { View } from 'react-native'
import { GuestCountStepper } from './GuestCountStepper'

type GuestQuestionProps = Parameters<typeof GuestCountStepper>[0] & { title?: string }

export const GuestQuestion = ({ title = 'How many guests is the reservation for?', ...stepper }: GuestQuestionProps) => (
  <View className="gap-2">
    <ZuText component="FastTrackReservation" element="guestLabel" text={title} />
    <GuestCountStepper {...stepper} />
  </View>
)
