import { useZuActivePalette } from '@core/brand/palettes'
import { subtitle1 } from '@core/brand/typeScale'
import { ZuText } from '@core/ui/ZuText'
import { openBrowser } from '@device/outside'
import { getCanvasStepShade } from '@widgets/getCanvasStepShade'
import { PressableScale } from '@widgets/PressableScale'
import { ArrowSquareOutIcon } from 'phosphor-react-native/src/icons/ArrowSquareOut'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

const words = (element: string) => ({ component: 'ZuWebview', element, brandClassName: `${subtitle1} text-textPrimary` })

/** What a tab opens stays in the browser's history: what tells a page who the guest is does not belong there. */
function withoutSession(address: string) {
  const url = new URL(address)
  for (const name of ['orq_session', 'access_token']) url.searchParams.delete(name)
  return url.href
}

type ForeignPageBarProps = {
  address: string
  /** a browser does not hear when such a page wants its screen closed */
  onClose?: () => void
}

/** Under another site's page in a browser: some stay white, since they refuse to be shown inside of another. */
export function ForeignPageBar({ address, onClose }: ForeignPageBarProps) {
  const { canvas, textPrimary } = useZuActivePalette()
  const { bottom } = useSafeAreaInsets()
  return (
    // what lies below is white, also by night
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
          onPress={() => openBrowser(withoutSession(address), canvas)}
        >
          <ZuText {...words('openButton')} text="Open in a new tab" />
          <ArrowSquareOutIcon size={20} color={textPrimary} />
        </PressableScale>
      </View>
    </View>
  )
}
