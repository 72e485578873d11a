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
  /** called by "Try Again" */
  onPress: () => void
  /** called when the guest returns to the screen */
  onReturn: () => void
  /** the navigator shows a header, or a whole tab has failed; otherwise, a back button shows unless the screen is the first in its stack */
  hasHeaderOrTabs: boolean
}

const title = { component: 'FailedScreen', element: 'title', brandClassName: `${h4Semibold} text-textPrimary`, textId: 'DataUnavailable' }

/** Replaces a screen that failed to render. */
export function FailedScreen({ onPress, onReturn, hasHeaderOrTabs }: FailedScreenProps) {
  const { canvas } = useZuActivePalette()
  const chevron = useFirstColour('colourPrimary', 'primary')
  const resolveText = useResolveText()
  const { bottomOffset } = useFloatingTabBarBottomOffset()
  const navigation = useNavigation()
  const { key } = useRoute()
  const isFirst = navigation.getState()?.routes[0]?.key === key

  const hasBeenFocused = useRef(false)
  useOnFocus(() => {
    if (hasBeenFocused.current) onReturn()
    hasBeenFocused.current = true
  })
  return (
    <Notice announcement={resolveText(title.textId)} className="flex-1 bg-canvas">
      {!hasHeaderOrTabs && !isFirst && <ScreenBar background={canvas} chevron={chevron} onBack={navigation.goBack} />}
      <EmptyState icon={InfoIcon} coveredHeight={bottomOffset} title={title} button={{ labelId: 'TryAgain', onPress }} />
    </Notice>
  )
}
