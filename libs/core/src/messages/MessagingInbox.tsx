import { useAppDispatcher } from '@core/state/store/store'
import { useTimedSelector } from '@core/state/time/useTimedSelector'
import { EmptyState } from '@core/ui/EmptyState'
import { useFloatingTabBarBottomOffset } from '@core/ui/tabs/tabBarVisibility'
import { useOnFocus } from '@core/ui/useOnFocus'
import { useNow } from '@events/times/now'
import { useNavigation } from '@react-navigation/native'
import { BellIcon } from 'phosphor-react-native/src/icons/Bell'
import { FlatList, View } from 'react-native'
import {
  fetchAllMessagesAsync,
  removeDuplicateExperienceMessages,
  removeExpiredMessages,
  selectVenueExperiencesSorted,
  setCurrentMessage,
} from './experience'
import type { MessageData } from './messages'
import { PelvaneMessage } from './PelvaneMessage'

/** The guest's messages from the active venue. */
export function MessagingInbox() {
  const dispatch = useAppDispatcher()
  const navigation = useNavigation()
  const messages = useTimedSelector(selectVenueExperiencesSorted)
  const { bottomOffset } = useFloatingTabBarBottomOffset()
  const now = useNow().getTime()

  useOnFocus(() => {
    dispatch(removeDuplicateExperienceMessages())
    dispatch(removeExpiredMessages())
    dispatch(fetchAllMessagesAsync())
  })

  function open(message: MessageData) {
    dispatch(setCurrentMessage({ message }))
    navigation.navigate('FullScreenMessage', { message })
  }

  if (messages.length === 0) {
    return (
      <View className="flex-1 bg-canvas">
        <EmptyState
          icon={BellIcon}
          title={{ component: 'MessagesEmptyTitle', element: 'title', textId: 'NoNewNotifications' }}
          coveredHeight={bottomOffset}
        />
      </View>
    )
  }
  return (
    <View className="flex-1 bg-canvas">
      <FlatList
        contentContainerStyle={{ paddingBottom: bottomOffset + 16 }}
        data={messages}
        keyExtractor={({ id }) => id}
        renderItem={({ item, index }) => <PelvaneMessage message={item} isFirst={index === 0} now={now} onOpen={open} />}
      />
    </View>
  )
}
