import { useZuActivePalette } from '@core/brand/palettes'
import { Hills } from '@widgets/Hills'
import { Loader } from '@widgets/Loader'
import { View } from 'react-native'
import { ZuText, type ZuTextProps } from './ZuText'

type LoadingStateProps = {
  /** of the wheel */
  colour?: string
  title?: ZuTextProps
  text?: ZuTextProps
}

/** Fills the place of a screen's content until there is some. */
export function LoadingState({ colour, title, text }: LoadingStateProps) {
  const { primary } = useZuActivePalette()
  return (
    <View className="flex-1 items-center justify-center p-6">
      <Hills colour={primary} />
      <Loader colour={colour ?? primary} />
      <View className="mt-4 gap-1 items-center" style={{ maxWidth: 300 }}>
        {title && <ZuText {...title} style={{ textAlign: 'center' }} />}
        {text && <ZuText {...text} style={{ textAlign: 'center' }} />}
      </View>
    </View>
  )
}
