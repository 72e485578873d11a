const place = document.getElementById('note')!

/** A line at the foot of the map, with one thing to press; it stays until the next one. */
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
