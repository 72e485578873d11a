import { useZuActivePalette } from '@core/brand/palettes'
import { subtitle1 } from '@core/brand/typeScale'
import { ZuText } from '@core/ui/ZuText'
import { openBrowser } from '@device/external'
import { getCanvasStepShade } from '@widgets/getCanvasStepShade'
import { PressableScale } from '@widgets/PressableScale'
import { ArrowSquareOutIcon } from 'phosphor-react-native/src/icons/ArrowSquareOut'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

const textProps = (element: string) => ({ component: 'ZuWebview', element, brandClassName: `${subtitle1} text-textPrimary` })

/** Removes session tokens, because the URL of a new tab stays in the browser's history. */
function withoutSession(url: string) {
  const parsed = new URL(url)
  for (const name of ['orq_session', 'access_token']) parsed.searchParams.delete(name)
  return parsed.href
}

type ForeignPageBarProps = {
  url: string
  /** called when the page opens in a new tab */
  onOpen?: () => void
  /** closes the screen; the page cannot do that by navigating to its escape URL, because browsers do not report it */
  onClose?: () => void
}

/**
 * Bar below a page of another site, in browsers only. Some sites refuse to load inside another page and stay blank, so the bar opens them
 * in a new tab.
 */
export function ForeignPageBar({ url, onOpen, onClose }: ForeignPageBarProps) {
  const { canvas, textPrimary } = useZuActivePalette()
  const { bottom } = useSafeAreaInsets()
  return (
    // `getCanvasStepShade` returns a translucent colour, and the screen behind this bar is white even in dark mode
    <View className="bg-canvas">
      <View className="flex-row justify-between px-4" style={{ paddingBottom: bottom, backgroundColor: getCanvasStepShade(canvas, 1) }}>
        {onClose ? (
          <PressableScale accessibilityRole="button" className="h-12 justify-center" onPress={onClose}>
            <ZuText {...textProps('closeButton')} textId="Close" />
          </PressableScale>
        ) : (
          <View />
        )}
        <PressableScale
          accessibilityRole="link"
          className="h-12 flex-row items-center gap-2"
          onPress={() => {
            openBrowser(withoutSession(url), canvas)
            onOpen?.()
          }}
        >
          <ZuText {...textProps('openButton')} text="Open in a new tab" />
          <ArrowSquareOutIcon size={20} color={textPrimary} />
        </PressableScale>
      </View>
    </View>
  )
}
