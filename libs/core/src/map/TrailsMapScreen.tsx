import { useZuActivePalette } from '@core/brand/palettes'
import { selectTrailMapURLSelector } from '@core/state/content/dynamicConfig'
import { useAppSelector } from '@core/state/store/store'
import { useFloatingTabBarBottomOffset, useTabBarVisibilityOnFocus } from '@core/ui/tabs/tabBarVisibility'
import { View } from 'react-native'
import { PdfView } from './PdfView'

/** The venue's printed trail map, as a PDF. */
export function TrailsMapScreen() {
  const url = useAppSelector(selectTrailMapURLSelector)
  const { primary } = useZuActivePalette()
  const { bottomOffset } = useFloatingTabBarBottomOffset()
  // the tab bar is the only way to leave this screen
  useTabBarVisibilityOnFocus({ keepVisibleWhileFocused: true })
  return (
    <View className="flex-1 bg-canvas" style={{ paddingBottom: bottomOffset }}>
      <PdfView url={url} errorMessageTextId="TrailsMapUnavailable" primaryColor={primary} />
    </View>
  )
}
