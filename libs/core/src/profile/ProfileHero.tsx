import { useZuComponents } from '@core/brand/components'
import { useZuActivePalette } from '@core/brand/palettes'
import { selectUserAvatar } from '@core/state/session/user'
import { useAppSelector } from '@core/state/store/store'
import { useNavigation } from '@react-navigation/native'
import { PressableScale } from '@widgets/PressableScale'
import { RemotePicture } from '@widgets/RemotePicture'
import { Image, type ImageSourcePropType, View } from 'react-native'
import type { ProfileHeroSettings } from './profileOverrides'

/** without settings the picture lies like this */
const fixed: ProfileHeroSettings = { imageHeight: 160, imageScale: 1.7, imageTranslateX: -20, imageTranslateY: 20 }

/** The venue's picture, with the guest's face where the page begins. */
export function ProfileHero({ source, settings = fixed }: { source: ImageSourcePropType; settings?: ProfileHeroSettings }) {
  const { canvas } = useZuActivePalette()
  const navigation = useNavigation()
  const avatar = useAppSelector(selectUserAvatar)
  const SvgProfileHeader = useZuComponents('SvgProfileHeader')
  const { imageHeight = 160, imageScale = 1.7, imageTranslateX = -20, imageTranslateY = 20 } = settings
  const { imageResizeMode = 'cover', clipImage, gradientEndY } = settings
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
        {SvgProfileHeader && <SvgProfileHeader colour={canvas} fadeHeight={140} solidFrom={gradientEndY} />}
      </View>
      <PressableScale
        testID="profileAvatarButton"
        accessibilityRole="button"
        accessibilityLabel="Change avatar"
        onPress={() => navigation.navigate('AvatarScreen', { isModalOpen: true })}
        className="absolute h-24 w-24 items-center justify-center self-center rounded-full border-4 border-white bg-g5"
        style={{ top: imageHeight - 64 }}
      >
        {avatar && <RemotePicture source={avatar} style={{ width: 88, height: 88, borderRadius: 44 }} />}
      </PressableScale>
    </View>
  )
}
