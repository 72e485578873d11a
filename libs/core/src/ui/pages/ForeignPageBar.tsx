import { useZuActivePalette } from '@core/brand/palettes'
import { subtitle1 } from '@core/brand/typeScale'
import { ZuText } from '@core/ui/ZuText'
import { openBrowser } from '@device/external'
import { getCanvasStepShade } from '@widgets/getCanvasStepShade'
import { PressableScale } from '@widgets/PressableScale'
import { ArrowSquareOutIcon } from 'phosphor-react-native/src/icons/ArrowSquareOut'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

const words = (element: string) => ({ component: 'ZuWebview', element, brandClassName: `${subtitle1} text-textPrimary` })

/** A new tab's address stays in the browser's history: nothing in it may tell who the guest is. */
function withoutSession(address: string) {
  const url = new URL(address)
  for (const name of ['orq_session', 'access_token']) url.searchParams.delete(name)
  return url.href
}

type ForeignPageBarProps = {
  address: string
  /** called when the page opens in a new tab */
  onOpen?: () => void
  /** a browser does not hear when such a page wants its screen closed */
  onClose?: () => void
}

/** Under another site's page in a browser: some refuse to be shown inside of another and stay white, but not in a tab of their own. */
export function ForeignPageBar({ address, onOpen, onClose }: ForeignPageBarProps) {
  const { canvas, textPrimary } = useZuActivePalette()
  const { bottom } = useSafeAreaInsets()
  return (
    // the shade on top is see-through, and the screen behind it white also by night
    <View className="bg-canvas">
      <View className="flex-row justify-between px-4" style={{ paddingBottom: bottom, backgroundColor: getCanvasStepShade(canvas, 1) }}>
        {onClose ? (
          <PressableScale accessibilityRole="button" className="h-12 justify-center" onPress={onClose}>
            <ZuText {...words('closeButton')} textId="Close" />
          </PressableScale>
        ) : (
          <View />
        )}
        <PressableScale
          accessibilityRole="link"
          className="h-12 flex-row items-center gap-2"
          onPress={() => {
            openBrowser(withoutSession(address), canvas)
            onOpen?.()
          }}
        >
          <ZuText {...words('openButton')} text="Open in a new tab" />
          <ArrowSquareOutIcon size={20} color={textPrimary} />
        </PressableScale>
      </View>
    </View>
  )
}
