import { filled } from '@core/brand/Icons'
import { useZuActivePalette } from '@core/brand/palettes'
import { useFirstColour } from '@core/brand/useLook'
import { FullScreenMessage } from '@core/messages/FullScreenMessage'
import { MessagingInbox } from '@core/messages/MessagingInbox'
import type { MessageData } from '@core/messages/messages'
import { useCanGoBack } from '@core/ui/navigation/useCanGoBack'
import { ScreenBar } from '@core/ui/ScreenBar'
import { ScreenHeaderTitle } from '@core/ui/ScreenHeaderTitle'
import { ZuText } from '@core/ui/ZuText'
import { useNavigation } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { BellIcon } from 'phosphor-react-native/src/icons/Bell'
import { stackDefaults } from './stackDefaults'

export type MessagingRoutes = {
  MessagingInbox: undefined
  /** the message itself, or its id if a link or push notification opens it */
  FullScreenMessage: { message?: MessageData; messageId?: string } | undefined
}

const Stack = createNativeStackNavigator<MessagingRoutes>()

const FilledBell = filled(BellIcon)

/** Makes the back button leave the messages if possible, rather than go back within them. */
function useLeaveMessages() {
  const outerNavigation = useNavigation()
  const canLeave = useCanGoBack()
  return (innerNavigation: { canGoBack(): boolean; goBack(): void }) => {
    if (canLeave) return outerNavigation.goBack
    return innerNavigation.canGoBack() ? innerNavigation.goBack : undefined
  }
}

export function MessagingStackNavigator() {
  const { canvas, primary } = useZuActivePalette()
  const accent = useFirstColour('colourAccent', 'primary', 'highlight')
  const getOnBack = useLeaveMessages()
  return (
    <Stack.Navigator {...stackDefaults} screenOptions={{ headerShown: true, gestureEnabled: false }}>
      <Stack.Screen
        name="MessagingInbox"
        component={MessagingInbox}
        options={{
          header: ({ navigation }) => (
            <ScreenBar background={canvas} chevron={accent} onBack={getOnBack(navigation)}>
              <ScreenHeaderTitle
                Icon={FilledBell}
                width={20}
                height={20}
                iconColour={primary}
                textId="MessagesAndOffers"
                element="messageTitle"
              />
            </ScreenBar>
          ),
        }}
      />
      <Stack.Screen
        name="FullScreenMessage"
        component={FullScreenMessage}
        options={{
          header: ({ navigation }) => (
            <ScreenBar
              background={canvas}
              chevron={accent}
              onBack={getOnBack(navigation)}
              backLabel={<ZuText component="BackButton" element="text" textId="Back" on={canvas} />}
            />
          ),
        }}
      />
    </Stack.Navigator>
  )
}
