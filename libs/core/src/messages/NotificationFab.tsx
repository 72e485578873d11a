import { filled, type IconComponent } from '@core/brand/Icons'
import { useTimedSelector } from '@core/state/time/useTimedSelector'
import { CountedFab, type CountedFabProps } from '@core/ui/CountedFab'
import { useNavigation } from '@react-navigation/native'
import { BellIcon } from 'phosphor-react-native/src/icons/Bell'
import { selectFilteredUnreadCount } from './experience'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    NotificationFab: NotificationFabProps
  }
}

export type NotificationFabProps = CountedFabProps & { onPress?: () => void; notificationIcon?: IconComponent }

const FilledBell = filled(BellIcon)

/** The bell button on home screens, with the number of the venue's unread messages. */
export function NotificationFab({ onPress, notificationIcon: Icon = FilledBell, ...frame }: NotificationFabProps) {
  const navigation = useNavigation()
  const count = useTimedSelector(selectFilteredUnreadCount)
  return (
    <CountedFab
      {...frame}
      testID="notification-fab"
      label={count ? `Messages, ${count} unread` : 'Messages'}
      count={count}
      icon={(colour) => <Icon width={20} height={20} color={colour} />}
      onPress={onPress ?? (() => navigation.navigate('MessagingScreen'))}
    />
  )
}
