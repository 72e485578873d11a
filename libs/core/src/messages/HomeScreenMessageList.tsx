import { useTimedSelector } from '@core/state/time/useTimedSelector'
import { useNavigation } from '@react-navigation/native'
import { View } from 'react-native'
import { selectVenueHomeScreenExperiences } from './experience'
import { HomeScreenMessage } from './HomeScreenMessage'

/** Banners for the venue's home screen messages. */
export function HomeScreenMessageList({ testID }: { testID?: string }) {
  const messages = useTimedSelector(selectVenueHomeScreenExperiences)
  const navigation = useNavigation()
  if (messages.length === 0) return null
  return (
    <View testID={testID}>
      {messages.map((message) => (
        <HomeScreenMessage
          key={message.id}
          message={message}
          onOpen={() => navigation.navigate('MessagingScreen', { screen: 'FullScreenMessage', params: { message } })}
        />
      ))}
    </View>
  )
}
