/*
 * Builds a sheet from the data the host passes in and hands its sections to child components. The
 * current props, or the last ones that had a place, become one object with adjusted colours, which
 * the children receive by spreading. The sheet's visibility and its own close callback come
 * straight from the current props, so it starts to close as soon as the host clears the place. The
 * shows, tips and features are left out when their lists are empty.
 */
import { ScalableText } from '@widgets/ScalableText'
import { Sheet } from '@widgets/Sheet'
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { DEFAULT_POI_TEXT_STYLES } from '../look/PoiTextStyles'
import { useResponsiveLayout } from '../look/useResponsiveLayout'
import { visibleOnCanvas } from '../look/visibleOnCanvas'
import { titleOf } from '../records/titleOf'
import type { PoiPopupProps } from './PoiPopupProps'
import { PopupActions } from './PopupActions'
import { PopupFeatures } from './PopupFeatures'
import { PopupHero } from './PopupHero'
import { PopupShows } from './PopupShows'
import { PopupTitle } from './PopupTitle'

/**
 * Only a move that goes more down than sideways counts as a drag. With dx 10 and dy 12 it does,
 * with dx 12 and dy 10 it does not, and a dy of 4 or less is too small.
 */
const isDrag = (dx: number, dy: number) => dy > 4 && dy > Math.abs(dx)
const spring = { tension: 80, friction: 10 }

/** All details of a place, in a sheet over the guide. */
export function PoiPopup(props: PoiPopupProps) {
  const { isWide, height } = useResponsiveLayout()
  // keep the last place, because the host may clear it while the sheet is still closing
  const [last, setLast] = useState(props)
  // Setting state while rendering makes React run the component again at once. That run gets the
  // same props object, so the comparison with the stored one ends the loop.
  if (props.poi && props !== last) setLast(props)
  const current = props.poi ? props : last
  // The sections must take their colours from this object and not from the props, or they would
  // miss the adjustment for the canvas.
  const shown = { ...current, colours: visibleOnCanvas(current.colours) }
  const { poi, events = [], colours, text = DEFAULT_POI_TEXT_STYLES, tips = [], plan, onOpenEvent } = shown
  // There is nothing to keep until a first place arrives. The return has to stay below the hooks,
  // which React needs in the same order on each render.
  if (!poi) return null

  const description = poi.description?.trim()
  return (
    <Sheet
      visible={props.visible && Boolean(props.poi)}
      onClose={props.onClose}
      label={titleOf(poi)}
      closeLabel="Drag down or tap to close"
      backdropColour={colours.scrim}
      colour={colours.canvas}
      cornerRadius={20}
      handleStyle={{ width: 44, marginBottom: 16, backgroundColor: colours.divider }}
      drag={{ distance: height / 4, speed: 0.5, isDrag, spring }}
      cardWidth={isWide ? 560 : undefined}
      // the sheet's shadow is not visible on dark colours
      style={{ borderTopWidth: 1, borderColor: colours.divider }}
    >
      <ScrollView style={styles.scroll} contentContainerStyle={[styles.content, isWide && { paddingTop: 16 }]}>
        <PopupHero {...shown} poi={poi} />
        <PopupTitle {...shown} poi={poi} text={text} />
        {description && (
          <ScalableText style={[text.body, styles.words, { color: colours.secondaryText }, isWide && { fontSize: 14, lineHeight: 22 }]}>
            {description}
          </ScalableText>
        )}
        {events.length > 0 && <PopupShows events={events} colours={colours} text={text} plan={plan} onOpenEvent={onOpenEvent} />}
        {tips.length > 0 && (
          <View style={[styles.words, styles.tips]}>
            <ScalableText accessibilityRole="header" style={[text.eyebrow, { color: colours.primaryText }]}>
              Tips
            </ScalableText>
            {tips.map((tip) => (
              <ScalableText key={tip} style={[text.body, { color: colours.primaryText }]}>
                · {tip}
              </ScalableText>
            ))}
          </View>
        )}
        {poi.attributes && poi.attributes.length > 0 && <PopupFeatures attributes={poi.attributes} colours={colours} text={text} />}
        <PopupActions {...shown} poi={poi} text={text} />
      </ScrollView>
    </Sheet>
  )
}

/**
 * The scroll view may shrink, so long content scrolls inside the sheet.
 */
const styles = StyleSheet.create({
  scroll: { flexShrink: 1 },
  content: { gap: 20, paddingBottom: 16 },
  words: { paddingHorizontal: 16 },
  tips: { gap: 6 },
})
