import { useLayoutEffect, useRef, useState } from 'react'
import { captureFocus, isFocusLost, restoreFocus } from './focus'
import { inertProps } from './inertProps'
import type { ModalLayerProps } from './ModalLayer'

/**
 * A native modal `<dialog>`: it covers everything, traps the focus, and handles Escape and the back gesture. It stays in its place in the
 * DOM, so that it inherits CSS variables.
 */
export function ModalLayer({ label, onClose, fadesIn = false, isLeaving = false, children }: ModalLayerProps) {
  const layer = useRef<HTMLDialogElement>(null)
  // captured during render, because a field with `autoFocus` takes the focus before the dialog opens
  const [opener] = useState(captureFocus)

  useLayoutEffect(() => {
    const dialog = layer.current!
    // if another screen hides this one, an open dialog would still block the page: close it, and reopen it when the screen is back
    function syncWithScreen() {
      if (hasLayout(dialog) === dialog.open) return
      if (dialog.open) closeDialog(dialog, opener)
      else openDialog(dialog)
    }
    syncWithScreen()
    const resizeObserver = new ResizeObserver(syncWithScreen)
    resizeObserver.observe(dialog)
    const stopFitting = fitAboveKeyboard(dialog)
    // the focused button may disappear when the content changes
    const contentObserver = new MutationObserver(() => isFocusLost() && focus(dialog))
    contentObserver.observe(dialog, { childList: true, subtree: true })
    return () => {
      resizeObserver.disconnect()
      stopFitting()
      contentObserver.disconnect()
      if (dialog.open) closeDialog(dialog, opener)
    }
  }, [opener])

  useLayoutEffect(() => {
    if (fadesIn) layer.current!.animate({ opacity: [0, 1] }, 300)
  }, [fadesIn])

  return (
    <dialog
      ref={layer}
      tabIndex={-1}
      aria-label={label}
      {...inertProps(isLeaving)}
      style={style}
      onCancel={(event) => {
        if (event.target !== event.currentTarget) return
        event.preventDefault()
        onClose()
      }}
      // browsers close the dialog on a second Escape in a row, without a cancel event
      onClose={({ target, currentTarget: dialog }) => {
        // `closeDialog` causes this event, too: the dialog is then hidden, or already open again
        if (target !== dialog || dialog.open || !hasLayout(dialog)) return
        dialog.showModal()
        onClose()
      }}
    >
      {children}
    </dialog>
  )
}

const style = {
  position: 'fixed',
  inset: 0,
  display: 'flex',
  flexDirection: 'column',
  boxSizing: 'border-box',
  width: '100%',
  height: '100%',
  maxWidth: 'none',
  maxHeight: 'none',
  margin: 0,
  padding: 0,
  border: 0,
  outline: 'none',
  overflow: 'hidden',
  background: 'none',
  pointerEvents: 'auto',
} as const

/** Elements in a hidden screen have no layout boxes. */
const hasLayout = (dialog: HTMLDialogElement) => dialog.getClientRects().length > 0

function openDialog(dialog: HTMLDialogElement) {
  const focusTarget = dialog.contains(document.activeElement) ? document.activeElement : dialog
  dialog.showModal()
  focus(focusTarget)
}

function closeDialog(dialog: HTMLDialogElement, opener: ReturnType<typeof captureFocus>) {
  dialog.close()
  restoreFocus(opener)
}

const focus = (element: Element | null) => (element as HTMLElement | null)?.focus({ preventScroll: true })

/**
 * Browsers put the keyboard over the page. Only `visualViewport` has the size of the visible part. It also shrinks when the guest zooms in
 * (`scale`): the dialog then keeps its size.
 */
function fitAboveKeyboard(dialog: HTMLDialogElement) {
  const viewport = window.visualViewport
  const fit = () => {
    if (viewport?.scale === 1) Object.assign(dialog.style, { top: `${viewport.offsetTop}px`, height: `${viewport.height}px` })
  }
  viewport?.addEventListener('resize', fit)
  viewport?.addEventListener('scroll', fit)
  return () => {
    viewport?.removeEventListener('resize', fit)
    viewport?.removeEventListener('scroll', fit)
  }
}
