import { ScalableText } from '@widgets/ScalableText'
import { type ReactNode, useSyncExternalStore } from 'react'
import { StyleSheet, type TextStyle, useWindowDimensions, View } from 'react-native'
import { textWidths } from './textWidths'

/** Returns the widths of texts, each in a single line. Unknown widths are undefined until the invisible `copies` have been rendered. */
export function useTextWidths(texts: string[], style: TextStyle): { widths: (number | undefined)[]; copies: ReactNode } {
  const { fontScale } = useWindowDimensions()
  const keyOf = (text: string) => [fontScale, style.fontFamily, style.fontSize, text].join()
  // a text such as "48.5,,0", in which unknown widths are empty: a new array every time would re-render endlessly
  const joinedWidths = useSyncExternalStore(textWidths.subscribe, () =>
    texts.map((text) => (text ? (textWidths.get(keyOf(text)) ?? '') : 0)).join(),
  )
  const widths = joinedWidths.split(',').map((width) => (width ? Number(width) : undefined))

  const missing = [...new Set(texts.filter((_, index) => widths[index] === undefined))]
  const copies = missing.length > 0 && (
    <View aria-hidden importantForAccessibility="no-hide-descendants" style={styles.hidden}>
      <View style={styles.copies}>
        {missing.map((text) => (
          <ScalableText
            key={text}
            numberOfLines={1}
            style={style}
            onLayout={({ nativeEvent: { layout } }) => textWidths.set(keyOf(text), layout.width)}
          >
            {text}
          </ScalableText>
        ))}
      </View>
    </View>
  )
  return { widths, copies }
}

const styles = StyleSheet.create({
  hidden: { position: 'absolute', width: 0, height: 0, overflow: 'hidden', opacity: 0, pointerEvents: 'none' },
  copies: { width: 10_000, flexDirection: 'row' },
})
