import { useZuActivePalette } from '@core/brand/palettes'
import { type LookProps, useLook } from '@core/brand/useLook'
import type { StoreCard as StoreCardItem } from '@core/state/content/cmsDocument'
import { noFallback, useBlobImageFile } from '@core/state/content/useBlob'
import { textColourOn } from '@core/ui/iconColourOn'
import { panelStyle } from '@core/ui/panelStyle'
import { ZuText } from '@core/ui/ZuText'
import { PressableScale } from '@widgets/PressableScale'
import { RemoteImage, type RemoteImageSource } from '@widgets/RemoteImage'
import { View } from 'react-native'
import { storeCardColours, storeCardVariants } from './storeCardLook'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    StoreCard: StoreCardProps
  }
}

type StoreCardProps = LookProps<typeof storeCardColours, typeof storeCardVariants> & { item: StoreCardItem; onPress: () => void }

/** A product in the store. Its own colours override the default ones, and the brand's override both. */
export function StoreCard({ item, onPress, ...look }: StoreCardProps) {
  const { title = '', body = '', image, background_colour, text_colour } = item
  const { contentBackground, defaultText } = storeCardColours.default
  const ownColours = { default: { contentBackground: background_colour || contentBackground, defaultText: text_colour || defaultText } }
  const { colours, classes } = useLook(look, ownColours, storeCardVariants)
  const { primary, canvas } = useZuActivePalette()
  const surface = colours.contentBackground ?? '#FFFFFF'
  const color = textColourOn(surface, colours.defaultText ?? '#000000')
  return (
    <View className={classes.base()} style={[panelStyle(surface, primary), surface !== canvas && { backgroundColor: surface }]}>
      <PressableScale accessibilityRole="button" pressedOpacity={0.9} onPress={onPress} className={classes.touchable()}>
        <RemoteImage source={useBlobImageFile(image, noFallback) as RemoteImageSource | undefined} className={classes.image()} />
        <View className={classes.content()}>
          <ZuText component="StoreCard" element="title" text={title} numberOfLines={2} style={{ color }} />
          <ZuText component="StoreCard" element="body" text={body} numberOfLines={3} style={{ color }} />
        </View>
      </PressableScale>
    </View>
  )
}
