const place = document.getElementById('note')!

/** Shows a message with an optional button at the bottom of the map, until the next call. Without arguments, removes it. */
export function note(text = '', press?: string, onPress?: () => void) {
  place.textContent = text
  if (!press) return
  const button = Object.assign(document.createElement('button'), { textContent: press })
  button.onclick = () => {
    note()
    onPress?.()
  }
  place.prepend(button)
}
