import { useState } from 'react'
import { Platform, type TextInputProps } from 'react-native'

/** For a field in a box: the box shows that the guest is in it, and the browser's own ring inside would be one too many. */
export function useFieldFocus() {
  const [isFocused, setFocused] = useState(false)
  const field: TextInputProps = {
    onFocus({ target }) {
      setFocused(true)
      // a browser stops scrolling as soon as a part of the field can be seen: the guest wants the whole box
      if (Platform.OS === 'web') (target as unknown as HTMLElement).parentElement?.scrollIntoView({ block: 'nearest' })
    },
    onBlur: () => setFocused(false),
  }
  // in its usual style a browser draws the ring even where its width is 0
  return { isFocused, field, withoutRing: { outlineStyle: 'solid', outlineWidth: 0 } as const }
}
