import { Image, type ImageSourcePropType, View } from 'react-native'

type LogoBlockProps = {
  logo: ImageSourcePropType
  width: number
  height: number
  /** background colour, as a value such as "#052C77" */
  colour: string
  className?: string
}

/** The logo of a brand, right below its header strip. */
export const LogoBlock = ({ logo, width, height, colour, className = '' }: LogoBlockProps) => (
  <View className={`w-full items-center justify-center ${className}`} style={{ backgroundColor: colour }}>
    <Image source={logo} resizeMode="contain" style={{ width, height }} testID="splash-icon" />
  </View>
)
