import { iconColourOn } from '@core/ui/iconColourOn'
import { ZuText } from '@core/ui/ZuText'
import { PressableScale } from '@widgets/PressableScale'
import type { PropsWithChildren } from 'react'
import { View } from 'react-native'
import { Chevron } from './Chevron'
import { FastTrackShell } from './FastTrackShell'
import { contentLeft, type FastTrackColours } from './fastTrackLook'

type FastTrackNoticeProps = PropsWithChildren<{
  colours: FastTrackColours
  testID?: string
  /** the action that the children describe; also called for a press on the card beside the emblem */
  onPress?: () => void
  onLogoPress?: () => void
  onChevronPress?: () => void
}>

/** The home card in all states except the `active` one of `FastTrackShell`: a text, and at most one main action. */
export function FastTrackNotice({ colours, testID, onPress, onLogoPress, onChevronPress, children }: FastTrackNoticeProps) {
  const { cardBackground = '', titleText = '', descriptionText = '' } = colours
  const foreground = { color: iconColourOn(cardBackground, titleText, descriptionText) }
  return (
    <FastTrackShell colours={colours} testID={testID} onLogoPress={onLogoPress}>
      <PressableScale
        // only enlarges the touch target: screen readers use the button below
        accessible={false}
        tabIndex={-1}
        disabled={!onPress}
        onPress={onPress}
        className="min-h-[126px] grow justify-center gap-1 py-4 pr-4"
        style={{ paddingLeft: contentLeft }}
      >
        <View className="flex-row items-center gap-2">
          <ZuText component="FastTrackCard" element="main" textId="FastTrack" style={foreground} />
          {onChevronPress && (
            <PressableScale
              accessibilityRole="button"
              accessibilityLabel="Browse rides"
              hitSlop={12}
              onPress={onChevronPress}
              className="px-1"
            >
              <Chevron colour={foreground.color} />
            </PressableScale>
          )}
        </View>
        {onPress ? (
          <PressableScale accessibilityRole="button" onPress={onPress} className="gap-2">
            {children}
          </PressableScale>
        ) : (
          children
        )}
      </PressableScale>
    </FastTrackShell>
  )
}
