import { ZuGreyScalePalette } from '@core/brand/colours'
import { useZuComponents } from '@core/brand/components'
import { useZuActivePalette } from '@core/brand/palettes'
import { useNavigation } from '@react-navigation/native'
import { PressableScale } from '@widgets/PressableScale'
import { Image, type ImageSourcePropType, View } from 'react-native'
import { GuestAvatar } from './avatar/GuestAvatar'
import type { ProfileHeroSettings } from './profileOverrides'

/** The brand's image, with the guest's avatar over its lower edge. */
export function ProfileHero({ source, settings = {} }: { source: ImageSourcePropType; settings?: ProfileHeroSettings }) {
  const { canvas } = useZuActivePalette()
  const navigation = useNavigation()
  const SvgProfileHeader = useZuComponents('SvgProfileHeader')
  const { imageHeight = 160, imageScale = 1.7, imageTranslateX = -20, imageTranslateY = 20 } = settings
  const { imageResizeMode = 'cover', clipImage, gradientEndY = 1 } = settings
  return (
    <View testID="profileHeroContainer" style={{ height: imageHeight + 60 }}>
      <View testID="profileHeroImageClip" style={{ height: imageHeight, overflow: clipImage ? 'hidden' : 'visible' }}>
        <Image
          testID="profileHeroImage"
          accessible={false}
          source={source}
          resizeMode={imageResizeMode}
          style={{
            width: '100%',
            height: '100%',
            transform: [{ scale: imageScale }, { translateY: imageTranslateY }, { translateX: imageTranslateX }],
          }}
        />
      </View>
      <View testID="profileHeroGradient" className="absolute inset-x-0" style={{ bottom: -30 }}>
        {/* the opaque lower part of the gradient hides the edge of the image */}
        {SvgProfileHeader && <SvgProfileHeader colour={canvas} fadeHeight={140} solidFrom={gradientEndY / 2} />}
      </View>
      <PressableScale
        testID="profileAvatarButton"
        accessibilityRole="button"
        accessibilityLabel="Change avatar"
        onPress={() => navigation.navigate('AvatarScreen', { isModalOpen: true })}
        className="absolute h-24 w-24 items-center justify-center self-center rounded-full border-4 border-white bg-g5"
        style={{ top: imageHeight - 64 }}
      >
        <GuestAvatar size={88} surface={ZuGreyScalePalette.G5} />
      </PressableScale>
    </View>
  )
}
