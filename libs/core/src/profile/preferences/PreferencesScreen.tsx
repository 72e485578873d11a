import type { ProfileRoutes } from '@core/frame/stacks/ProfileStackNavigator'
import { selectActiveVenueId } from '@core/state/content/venueSelection'
import { selectedUserPreferenceDetails } from '@core/state/guest/userPreferences'
import { useAppSelector, useAppStore } from '@core/state/store/store'
import { useCloseScreen } from '@core/ui/navigation/useCloseScreen'
import { useFloatingTabBarBottomOffset } from '@core/ui/tabs/tabBarVisibility'
import { ZuText } from '@core/ui/ZuText'
import { type RouteProp, useNavigation } from '@react-navigation/native'
import { useLayoutEffect, useState } from 'react'
import { ScrollView, View } from 'react-native'
import { EditButton } from '../EditButton'
import { PreferencesModal } from './PreferencesModal'

type PreferencesScreenProps = { route: RouteProp<ProfileRoutes, 'PreferencesScreen'> }

/** Lists the guest's answers, and opens the questionnaire to change them. */
export function PreferencesScreen({ route }: PreferencesScreenProps) {
  const navigation = useNavigation()
  const closeScreen = useCloseScreen()
  const { getState } = useAppStore()
  const answers = useAppSelector(selectedUserPreferenceDetails)
  const venueId = useAppSelector(selectActiveVenueId)
  const { bottomOffset } = useFloatingTabBarBottomOffset()
  const [isOpen, setOpen] = useState(route.params?.isModalOpen === true)
  useLayoutEffect(() => {
    navigation.setOptions({ headerRight: () => <EditButton label="Edit preferences" onPress={() => setOpen(true)} /> })
  }, [navigation])

  function close() {
    setOpen(false)
    // read the store, not `answers`: the first answers may have been saved since the last render
    if (!selectedUserPreferenceDetails(getState()).length) closeScreen()
  }
  return (
    <ScrollView className="flex-1 bg-canvas" contentContainerStyle={{ paddingBottom: bottomOffset + 16 }}>
      {answers.map(({ title, question, answer }, index) => (
        <View key={`${title} ${question}`} className={`gap-1 border-b border-g4 p-4 ${index ? '' : 'border-t'}`}>
          <ZuText component="Preferences" element="title" text={title || question} />
          <ZuText component="Preferences" element="answerText" text={answer} />
        </View>
      ))}
      <PreferencesModal titleId="EditPreferences" isVisible={isOpen} onClose={close} venueId={venueId} />
    </ScrollView>
  )
}
