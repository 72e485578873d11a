import { hasNativeDriver } from '@widgets/animateTo'
import { useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { DEFAULT_EVENT_COLOURS } from '../look/eventColours'
import { DEFAULT_EVENT_TEXT_STYLES } from '../look/eventTextStyles'
import { readableColour } from '../look/readableColour'
import { EventBody } from './EventBody'
import type { EventCmpProps } from './EventCmpProps'
import { EventCTA } from './EventCTA'
import { EventHeader } from './EventHeader'
import { StickyTitle } from './StickyTitle'

/** The page of an event. */
export function EventCmp({ colours = DEFAULT_EVENT_COLOURS, textStyles = DEFAULT_EVENT_TEXT_STYLES, ...props }: EventCmpProps) {
  const page = { ...props, colours, textStyles }
  const { callToAction } = props.event
  const [scrollOffset] = useState(() => new Animated.Value(0))
  const [bodyTop, setBodyTop] = useState<number>()
  const [titleHeight, setTitleHeight] = useState<number>()
  // 18 is less than the body's padding of 40: the sticky title is fully visible before the page's own title has scrolled away
  const titleEnd = bodyTop !== undefined && titleHeight !== undefined ? bodyTop + 18 + titleHeight : undefined
  return (
    <View style={{ flex: 1, backgroundColor: colours.canvas }}>
      <Animated.ScrollView
        scrollEventThrottle={16}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: scrollOffset } } }], { useNativeDriver: hasNativeDriver })}
      >
        <EventHeader {...page} />
        <View onLayout={({ nativeEvent }) => setBodyTop(nativeEvent.layout.y)} style={styles.body}>
          <EventBody {...page} onTitleLayout={({ nativeEvent }) => setTitleHeight(nativeEvent.layout.height)} />
        </View>
      </Animated.ScrollView>
      {!props.hideTitle && <StickyTitle {...page} scrollOffset={scrollOffset} titleEnd={titleEnd} />}
      {callToAction && (
        <EventCTA
          cta={callToAction}
          buttonBg={colours.secondary}
          buttonText={readableColour(colours.secondary, colours.canvas, colours.primaryText)}
          ctaPressCallback={props.ctaPressCallback}
          dividerColor={colours.divider}
          textStyles={textStyles}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ body: { gap: 24, paddingHorizontal: 24, paddingTop: 40, paddingBottom: 24 } })
