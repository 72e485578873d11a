import { Image, type ImageSourcePropType } from 'react-native'
import splashIcon from '../../assets/splash-icon.webp'

export type LogoProps = { logo?: ImageSourcePropType; width?: number; height?: number }

/** Scales the logo to fit into the box. Defaults to the app's splash icon. */
export function AppLogo({ logo = splashIcon, width = 150, height = 75, testID }: LogoProps & { testID: string }) {
  return <Image source={logo} resizeMode="contain" style={{ width, height }} testID={testID} />
}
