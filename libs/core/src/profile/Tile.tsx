import type { IconComponent } from '@core/brand/Icons'
import { ZuText } from '@core/ui/ZuText'
import { Hills } from '@widgets/Hills'
import { PressableScale } from '@widgets/PressableScale'
import type { ReactNode } from 'react'
import { Image, type ImageStyle, type StyleProp, View, type ViewStyle } from 'react-native'
import { tileIcons } from './tileIcons'

type TileProps = {
  title: string
  onPress?: () => void
  backgroundColor?: string
  borderColor?: string
  borderWidth?: number
  textColor?: string
  /** URL of an image to use instead of an icon */
  iconURL?: string
  /** name of a built-in icon; defaults to the title */
  iconKey?: string
  Icon?: IconComponent
  iconColour?: string
  iconWidth?: number
  iconHeight?: number
  iconImageStyle?: StyleProp<ImageStyle>
  /** rendered with the tile, for a modal that `onPress` opens */
  modal?: ReactNode
  style?: StyleProp<ViewStyle>
}

/** A large coloured button on the profile. */
export function Tile({
  title,
  onPress,
  backgroundColor,
  borderColor = backgroundColor,
  borderWidth = 0,
  textColor = 'white',
  iconURL,
  iconKey = title,
  Icon = tileIcons[iconKey] ?? tileIcons[title],
  iconColour = 'white',
  iconWidth = 37,
  iconHeight = 37,
  iconImageStyle,
  modal,
  style,
}: TileProps) {
  const mayWrap = title.includes(' ') && title.length > 11
  return (
    <PressableScale
      accessibilityRole="button"
      onPress={onPress}
      className="m-2 flex-1 items-center justify-center gap-1 overflow-hidden rounded-xl p-3"
      style={[{ backgroundColor, borderColor, borderWidth }, style]}
    >
      <Hills colour="#FFFFFF" height={48} opacity={0.08} />
      <View style={{ width: iconWidth, height: iconHeight, overflow: 'hidden' }}>
        {iconURL ? (
          <Image
            testID="tile-icon"
            accessible={false}
            source={{ uri: iconURL }}
            resizeMode="contain"
            style={[{ width: '100%', height: '100%' }, iconImageStyle]}
          />
        ) : (
          Icon && <Icon width={iconWidth} height={iconHeight} color={iconColour} />
        )}
      </View>
      <ZuText
        component="Profile"
        element="cardTitle"
        text={title}
        numberOfLines={mayWrap ? 2 : 1}
        style={{ color: textColor, textAlign: 'center' }}
      />
      {modal}
    </PressableScale>
  )
}
