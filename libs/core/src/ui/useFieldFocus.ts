import { useState } from 'react'
import { Platform, type TextInputProps } from 'react-native'

/** For a field in a box: the box shows that the guest is in it, and the browser's own ring inside would be one too many. */
export function useFieldFocus() {
  const [isFocused, setFocused] = useState(false)
  const field: TextInputProps = {
    onFocus({ target }) {
      setFocused(true)
      // a browser is content with a part of the field
      if (Platform.OS === 'web') (target as unknown as HTMLElement).parentElement?.scrollIntoView({ block: 'nearest' })
    },
    onBlur: () => setFocused(false),
  }
  // a browser's own style of ring is drawn at any width
  return { isFocused, field, withoutRing: { outlineStyle: 'solid', outlineWidth: 0 } as const }
}
