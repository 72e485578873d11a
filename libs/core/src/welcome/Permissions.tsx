import { type LookProps, useLook } from '@core/brand/useLook'
import { ZuText } from '@core/ui/ZuText'
import { BellIcon } from 'phosphor-react-native/src/icons/Bell'
import { ChartBarIcon } from 'phosphor-react-native/src/icons/ChartBar'
import { MapTrifoldIcon } from 'phosphor-react-native/src/icons/MapTrifold'
import { View } from 'react-native'
import { permissionsColours, permissionsVariants } from './permissionsLook'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    Permissions: PermissionsProps
  }
}

type PermissionsProps = LookProps<typeof permissionsColours, typeof permissionsVariants>

const reasons = [
  { Icon: MapTrifoldIcon, name: 'Location' },
  { Icon: BellIcon, name: 'Notification' },
  { Icon: ChartBarIcon, name: 'Analytics' },
]

/** Explains why the app requests access to location and notifications, and that it collects analytics. */
export function Permissions(look: PermissionsProps) {
  const { colours, classes } = useLook(look, permissionsColours, permissionsVariants)
  return (
    <View className={classes.container()}>
      <View className={classes.inner()}>
        {reasons.map(({ Icon, name }) => (
          <View key={name} className={classes.row()}>
            <View className={classes.iconWrap()}>
              <Icon size={28} color={colours.primary} />
            </View>
            <View className={classes.textGroup()}>
              <ZuText component="Onboarding" element="permissionTitle" textId={`Onboarding${name}Title`} />
              <ZuText component="Onboarding" element="permissionDescription" textId={`Onboarding${name}Description`} />
            </View>
          </View>
        ))}
      </View>
    </View>
  )
}
