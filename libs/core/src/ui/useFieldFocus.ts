import { useState } from 'react'
import { Platform, type TextInputProps } from 'react-native'

/** For a text field inside a bordered box. The box shows the focus, so the browser's own focus ring is hidden. */
export function useFieldFocus() {
  const [isFocused, setFocused] = useState(false)
  const field: TextInputProps = {
    onFocus({ target }) {
      setFocused(true)
      // browsers stop scrolling as soon as part of the field is visible: scroll on until the whole box is
      if (Platform.OS === 'web') (target as unknown as HTMLElement).parentElement?.scrollIntoView({ block: 'nearest' })
    },
    onBlur: () => setFocused(false),
  }
  // with the default outline style, browsers draw the ring even if its width is 0
  return { isFocused, field, withoutRing: { outlineStyle: 'solid', outlineWidth: 0 } as const }
}
