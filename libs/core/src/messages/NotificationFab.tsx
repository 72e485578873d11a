import { filled, type IconComponent } from '@core/brand/Icons'
import { type Look, useLook } from '@core/brand/useLook'
import { useAppSelector } from '@core/state/store/store'
import { iconColourOn, textColourOn } from '@core/ui/iconColourOn'
import { useNavigation } from '@react-navigation/native'
import { PressableScale } from '@widgets/PressableScale'
import { BellIcon } from 'phosphor-react-native/src/icons/Bell'
import { type StyleProp, Text, View, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { selectFilteredUnreadCount } from './experience'
import { notificationFabColours, notificationFabVariants } from './notificationFabLook'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    NotificationFab: NotificationFabProps
  }
}

export type NotificationFabProps = Look<typeof notificationFabColours, typeof notificationFabVariants> & {
  /** the picture that it stood on has gone from under it */
  scrolledPastThreshold?: boolean
  onPress?: () => void
  notificationIcon?: IconComponent
  style?: StyleProp<ViewStyle>
}

const FilledBell = filled(BellIcon)

/** The bell over a home screen, with the number of messages that are still to be read. */
export function NotificationFab({
  scrolledPastThreshold = false,
  onPress,
  notificationIcon: Icon = FilledBell,
  style,
  ...look
}: NotificationFabProps) {
  const { colours, slot } = useLook(look, notificationFabColours, notificationFabVariants)
  const { circleBackground = '#000000', iconScrolled = '#FFFFFF', badgeBackground = '#000000', badgeText = '#FFFFFF' } = colours
  const navigation = useNavigation()
  const count = useAppSelector(selectFilteredUnreadCount)
  const top = Math.max(scrolledPastThreshold ? 46 : 48, useSafeAreaInsets().top + 4)
  return (
    <PressableScale
      testID="notification-fab"
      accessibilityRole="button"
      accessibilityLabel={count ? `Messages, ${count} unread` : 'Messages'}
      onPress={onPress ?? (() => navigation.navigate('MessagingScreen'))}
      className={slot.base()}
      style={[{ top }, style]}
    >
      <View className={slot.iconContainer()}>
        {scrolledPastThreshold && (
          <View
            testID="circle-background"
            className={slot.circleBackground()}
            style={{ backgroundColor: circleBackground, elevation: 4 }}
          />
        )}
        <View style={{ marginTop: -4, elevation: 5 }}>
          <Icon width={20} height={20} color={scrolledPastThreshold ? iconColourOn(circleBackground, iconScrolled) : colours.icon} />
        </View>
        {count > 0 && (
          <View className={slot.badge()} style={{ backgroundColor: badgeBackground, elevation: 6 }}>
            <Text className={slot.badgeText()} style={{ color: textColourOn(badgeBackground, badgeText) }}>
              {count > 9 ? '9+' : count}
            </Text>
          </View>
        )}
      </View>
    </PressableScale>
  )
}
