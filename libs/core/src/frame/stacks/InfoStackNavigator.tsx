import { filled } from '@core/brand/Icons'
import { useZuActivePalette } from '@core/brand/palettes'
import { useFirstColour } from '@core/brand/useLook'
import { AboutTheAppScreen } from '@core/info/AboutTheAppScreen'
import { InfoScreen } from '@core/info/InfoScreen'
import { SecretButton } from '@core/info/SecretButton'
import type { WebPageParams } from '@core/ui/navigation/routes'
import { ScreenHeaderTitle } from '@core/ui/ScreenHeaderTitle'
import { ZuText } from '@core/ui/ZuText'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { InfoIcon } from 'phosphor-react-native/src/icons/Info'
import { ExternalWebviewScreen } from './ExternalWebviewScreen'
import { HiddenSettingScreen } from './HiddenSettingScreen'
import { headerWithBack } from './headerWithBack'
import { withoutSwipeBack } from './stackDefaults'
import { webPageOptions } from './webPageOptions'

export type InfoRoutes = {
  InfoScreen: undefined
  ExternalWebviewScreen: WebPageParams
  AboutTheAppScreen: undefined
  HiddenSettingsScreen: undefined
}

const Stack = createNativeStackNavigator<InfoRoutes>()

const FilledInfo = filled(InfoIcon)

const lightTitle = (text: string) => <ZuText accessibilityRole="header" component="CustomHeader" element="titleLight" text={text} />

export function InfoStackNavigator() {
  const { canvas } = useZuActivePalette()
  const iconColour = useFirstColour('colourScreenHeaderIcon', 'colourPrimary', 'primary', '#000000')
  const background = useFirstColour('colourExternalWebviewHeaderBackground', 'colourPrimary', 'primary', '#000000')
  const chevron = useFirstColour('colourExternalWebviewText', 'colourWhite', '#FFFFFF')
  const title = (
    <SecretButton>
      <ScreenHeaderTitle text="Info" element="infoTitle" Icon={FilledInfo} iconColour={iconColour} />
    </SecretButton>
  )
  return (
    <Stack.Navigator {...withoutSwipeBack}>
      <Stack.Screen name="InfoScreen" component={InfoScreen} options={headerWithBack(title, { background: canvas, hasBack: false })} />
      <Stack.Screen name="ExternalWebviewScreen" component={ExternalWebviewScreen} options={webPageOptions} />
      <Stack.Screen
        name="AboutTheAppScreen"
        component={AboutTheAppScreen}
        options={headerWithBack(lightTitle('About The App'), { background, chevron })}
      />
      <Stack.Screen
        name="HiddenSettingsScreen"
        component={HiddenSettingScreen}
        options={headerWithBack(lightTitle('Hidden Settings'), { background, chevron })}
      />
    </Stack.Navigator>
  )
}
