import { useZuActivePalette } from '@core/brand/palettes'
import { Hills } from '@widgets/Hills'
import { Loader } from '@widgets/Loader'
import { View } from 'react-native'
import { ZuText, type ZuTextProps } from './ZuText'

type LoadingStateProps = {
  /** spinner colour */
  colour?: string
  title?: ZuTextProps
  text?: ZuTextProps
  /** height of the tab bar that covers the bottom edge; the background drawing extends behind it */
  coveredHeight?: number
}

/** Placeholder while a screen loads its content. */
export function LoadingState({ colour, title, text, coveredHeight = 0 }: LoadingStateProps) {
  const { primary } = useZuActivePalette()
  return (
    <View className="flex-1 items-center justify-center px-6 pt-6" style={{ paddingBottom: coveredHeight + 24 }}>
      <Hills colour={primary} height={150 + coveredHeight} />
      <Loader colour={colour ?? primary} />
      <View className="mt-4 gap-1 items-center" style={{ maxWidth: 300 }}>
        {title && <ZuText {...title} style={{ textAlign: 'center' }} />}
        {text && <ZuText {...text} style={{ textAlign: 'center' }} />}
      </View>
    </View>
  )
}
