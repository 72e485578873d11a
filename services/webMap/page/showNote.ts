const container = document.getElementById('note')!

/** Shows a message with an optional button at the bottom of the map, until the next call. Without arguments, removes it. */
export function showNote(text = '', buttonText?: string, onPress?: () => void) {
  container.textContent = text
  if (!buttonText) return
  const button = Object.assign(document.createElement('button'), { textContent: buttonText })
  button.onclick = () => {
    showNote()
    onPress?.()
  }
  container.prepend(button)
}
