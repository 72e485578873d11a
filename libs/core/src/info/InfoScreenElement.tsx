import { useZuActivePalette } from '@core/brand/palettes'
import { useAppSelector } from '@core/state/store/store'
import { ZuText } from '@core/ui/ZuText'
import { selectInfoDetailsByID } from '@core/venues/venueDetails'
import { getCanvasStepShade } from '@widgets/getCanvasStepShade'
import { PressableScale } from '@widgets/PressableScale'
import { View } from 'react-native'

type InfoScreenElementProps = {
  /** "separator" for a heading; otherwise the id of the venue detail that contains the row's URL */
  id?: string
  label: string
  /** overrides the URL from the venue's details */
  url?: string
  description?: string
  /** receives the row's URL, if it has one */
  onPress?: (url?: string) => void
  /** used if neither `url` nor the venue's details have a URL */
  infoUrlFallback?: string
  borderColour?: string
  separatorBackgroundColour?: string
  separatorTextColour?: string
}

/** A pressable row in a list, or a heading. */
export function InfoScreenElement({
  id,
  label,
  url,
  description,
  onPress,
  infoUrlFallback,
  borderColour,
  separatorBackgroundColour,
  separatorTextColour,
}: InfoScreenElementProps) {
  const { canvas } = useZuActivePalette()
  const [detail] = useAppSelector((state) => selectInfoDetailsByID(state, id)) ?? []
  const line = { borderBottomWidth: 1, borderColor: borderColour ?? getCanvasStepShade(canvas, 2) }

  if (id === 'separator') {
    const background = separatorBackgroundColour ?? getCanvasStepShade(canvas, 1)
    return (
      <View className="min-h-9 justify-center px-4 py-2" style={[line, { backgroundColor: background }]}>
        <ZuText
          accessibilityRole="header"
          component="InfoScreen"
          element="separatorText"
          text={label.toUpperCase()}
          style={{ color: separatorTextColour ?? getCanvasStepShade(canvas, 9) }}
        />
      </View>
    )
  }
  const targetUrl = url || detail?.description || infoUrlFallback
  return (
    <PressableScale
      accessibilityRole={onPress && 'button'}
      disabled={!onPress}
      onPress={() => onPress?.(targetUrl)}
      className="min-h-12 justify-center gap-1 px-4 py-3"
      style={line}
    >
      <ZuText component="InfoScreen" element="infoText" text={label} on={canvas} />
      {description && <ZuText component="AboutTheAppScreen" element="descriptionText" text={description} on={canvas} />}
    </PressableScale>
  )
}
