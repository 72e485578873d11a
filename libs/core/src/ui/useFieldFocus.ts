import { useState } from 'react'
import type { TextInputProps } from 'react-native'

/** For a field in a box: the box shows that the guest is in it, and the browser's own ring inside would be one too many. */
export function useFieldFocus() {
  const [isFocused, setFocused] = useState(false)
  const field: TextInputProps = { onFocus: () => setFocused(true), onBlur: () => setFocused(false) }
  // a browser's own style of ring is drawn at any width
  return { isFocused, field, withoutRing: { outlineStyle: 'solid', outlineWidth: 0 } as const }
}
