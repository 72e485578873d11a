import { Image, type ImageSourcePropType } from 'react-native'
import splashIcon from '../../assets/splash-icon.webp'

export type LogoProps = { logo?: ImageSourcePropType; width?: number; height?: number }

/** The app's own sign, or the brand's, as large as fits into the box. */
export function AppLogo({ logo = splashIcon, width = 150, height = 75, testID }: LogoProps & { testID: string }) {
  return <Image source={logo} resizeMode="contain" style={{ width, height }} testID={testID} />
}
