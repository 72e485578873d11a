import { useTimedSelector } from '@core/state/time/useTimedSelector'
import { useNavigation } from '@react-navigation/native'
import { View } from 'react-native'
import { selectVenueHomeScreenExperiences } from './experience'
import { HomeScreenMessage } from './HomeScreenMessage'

/** The messages that the venue wants on its home screen, one banner each. */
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
