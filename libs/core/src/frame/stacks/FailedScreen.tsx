import { useZuActivePalette } from '@core/brand/palettes'
import { useResolveText } from '@core/brand/texts'
import { h4Semibold } from '@core/brand/typeScale'
import { useFirstColour } from '@core/brand/useLook'
import { EmptyState } from '@core/ui/EmptyState'
import { ScreenBar } from '@core/ui/ScreenBar'
import { useFloatingTabBarBottomOffset } from '@core/ui/tabs/tabBarVisibility'
import { useOnFocus } from '@core/ui/useOnFocus'
import { useNavigation, useRoute } from '@react-navigation/native'
import { Notice } from '@widgets/Notice'
import { InfoIcon } from 'phosphor-react-native/src/icons/Info'
import { useRef } from 'react'

type FailedScreenProps = {
  onPress: () => void
  /** the guest has left the screen and comes back */
  onReturn: () => void
  /** the frame around the screen leads out of it; otherwise it has drawn its way back itself */
  hasWayOut: boolean
}

const words = { component: 'FailedScreen', element: 'title', brandClassName: `${h4Semibold} text-textPrimary`, textId: 'DataUnavailable' }

/** In the place of a screen that could not be drawn. */
export function FailedScreen({ onPress, onReturn, hasWayOut }: FailedScreenProps) {
  const { canvas } = useZuActivePalette()
  const chevron = useFirstColour('colourPrimary', 'primary')
  const resolveText = useResolveText()
  const { bottomOffset } = useFloatingTabBarBottomOffset()
  const navigation = useNavigation()
  const { key } = useRoute()
  const isFirst = navigation.getState()?.routes[0]?.key === key

  const isSeen = useRef(false)
  useOnFocus(() => {
    if (isSeen.current) onReturn()
    isSeen.current = true
  })
  return (
    <Notice announcement={resolveText(words.textId)} className="flex-1 bg-canvas">
      {!hasWayOut && !isFirst && <ScreenBar background={canvas} chevron={chevron} onBack={navigation.goBack} />}
      <EmptyState icon={InfoIcon} covered={bottomOffset} title={words} button={{ labelId: 'TryAgain', onPress }} />
    </Notice>
  )
}
