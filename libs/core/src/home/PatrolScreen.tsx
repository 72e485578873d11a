import { useZuBrand } from '@core/brand/brand'
import { useFirstColour } from '@core/brand/useLook'
import { selectPatrolActive } from '@core/state/content/venueSelection'
import { useAppSelector } from '@core/state/store/store'
import { iconColourOn } from '@core/ui/iconColourOn'
import { useTabBarVisibilityOnFocus } from '@core/ui/tabs/tabBarVisibility'
import { ZuText } from '@core/ui/ZuText'
import { alert } from '@device/alert'
import { canOpen, openAppSettings, openExternal } from '@device/external'
import { useNavigation } from '@react-navigation/native'
import { PressableScale } from '@widgets/PressableScale'
import { ScrollView, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import Svg, { Path } from 'react-native-svg'
import { usePatrolPosition } from './usePatrolPosition'

export type PatrolConfig = {
  /** phone number; empty if there is none */
  patrolNumber: string
  /** text above the coordinates; empty if there is none */
  patrolTitle: string
  callLabel?: string
}

const noPatrol: PatrolConfig = { patrolNumber: '', patrolTitle: '' }

const Cross = ({ size, colour }: { size: number; colour: string }) => (
  <Svg width={size} height={size} viewBox="0 0 24 24">
    <Path d="M9 3h6v6h6v6h-6v6H9v-6H3V9h6z" fill={colour} />
  </Svg>
)

async function call({ patrolNumber }: PatrolConfig) {
  const showError = (reason: string) => alert('Unable to complete call', reason)
  if (!patrolNumber) return showError('No patrol number is configured.')
  const url = `tel:${patrolNumber}`
  if ((await canOpen(url)) && (await openExternal(url))) return
  return showError(`Your device does not support calling this number: ${patrolNumber}`)
}

/** Lets the guest call the ski patrol, and shows the coordinates that they can read out on the phone. */
export function PatrolScreen({ overrides }: { overrides?: { patrolConfig?: PatrolConfig } }) {
  const navigation = useNavigation()
  const hasPatrol = useAppSelector(selectPatrolActive)
  const { patrol } = useZuBrand()
  const config = overrides?.patrolConfig ?? { ...noPatrol, ...patrol }
  const surface = useFirstColour('colourPrimary', 'primary', '#111827') ?? '#111827'
  const { top, bottom } = useSafeAreaInsets()
  useTabBarVisibilityOnFocus({ hidden: hasPatrol })
  if (!hasPatrol) return null

  const { patrolNumber, patrolTitle, callLabel } = config
  return (
    <View className="flex-1 bg-canvas">
      <View testID="patrol-header" style={{ paddingTop: top, backgroundColor: surface }}>
        <View className="min-h-14 flex-row items-center gap-2 px-4">
          <Cross size={24} colour={iconColourOn(surface, '#FFFFFF')} />
          <ZuText component="Patrol" element="topBarTitle" textId="SkiPatrol" numberOfLines={1} on={surface} />
        </View>
      </View>
      <ScrollView className="flex-1" contentContainerStyle={{ padding: 24, gap: 24 }}>
        <View className="flex-row items-center gap-4">
          <Cross size={56} colour="#B91C1C" />
          <ZuText component="Patrol" element="title" textId="CallSkiPatrol" style={{ flex: 1 }} />
        </View>
        {patrolTitle !== '' && <ZuText component="Patrol" element="patrolTitle" text={patrolTitle} testID="patrol-title" />}
        <Position />
      </ScrollView>
      <View className="gap-2 border-gray-200 border-t px-6 pt-4" style={{ paddingBottom: 8 + bottom }}>
        <PressableScale
          testID="call-button"
          accessibilityRole="button"
          onPress={() => call(config)}
          className="min-h-14 items-center justify-center rounded-full bg-red-900"
        >
          <ZuText component="Patrol" element="callButton" text={callLabel || (patrolNumber ? `Call ${patrolNumber}` : 'Call Patrol')} />
        </PressableScale>
        <PressableScale accessibilityRole="button" onPress={navigation.goBack} className="min-h-12 items-center justify-center">
          <ZuText component="Patrol" element="cancelButton" textId="Cancel" />
        </PressableScale>
      </View>
    </View>
  )
}

function Position() {
  const { position, isLoading, checkAgain } = usePatrolPosition()
  if (isLoading) return <ZuText component="Patrol" element="loadingText" textId="FetchingYourLocation" testID="patrol-info-text" />
  if (position) {
    return (
      <View className="gap-1">
        <ZuText component="Patrol" element="coordinatesText" textId="YourCoordinates" />
        <ZuText component="Patrol" element="latitudeText" text={`Lat: ${position.latitude.toFixed(5)}`} testID="latitude" />
        <ZuText component="Patrol" element="longitudeText" text={`Lon: ${position.longitude.toFixed(5)}`} testID="longitude" />
      </View>
    )
  }
  return (
    <View className="gap-4">
      <ZuText component="Patrol" element="enableLocationText" textId="LocationPermissionSkiPatrol" />
      <PressableScale
        testID="enable-location-button"
        accessibilityRole="button"
        onPress={() => openAppSettings().then(checkAgain)}
        className="min-h-12 items-center justify-center rounded-xl border border-red-900 px-4"
      >
        <ZuText component="Patrol" element="enableLocationButton" textId="EnableLocationPatrol" />
      </PressableScale>
    </View>
  )
}
