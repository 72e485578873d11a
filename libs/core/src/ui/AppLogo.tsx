import { Image } from 'react-native'
import splashIcon from '../../assets/splash-icon.webp'

/** The app's own sign, as large as fits into the box. */
export function AppLogo({ width = 150, height = 75, testID }: { width?: number; height?: number; testID: string }) {
  return <Image source={splashIcon} resizeMode="contain" style={{ width, height }} testID={testID} />
}
