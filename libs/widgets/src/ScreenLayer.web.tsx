import { useLayoutEffect, useRef, useState } from 'react'
import { captureFocus, isFocusLost, restoreFocus } from './focus'
import { inertProps } from './inertProps'
import type { ScreenLayerProps } from './ScreenLayer'

/** Moves the focus in and restores it like `ModalLayer`, but does not trap it: what is above the layer stays reachable. */
export function ScreenLayer({ label, onClose, isLeaving, children }: ScreenLayerProps) {
  const layer = useRef<HTMLDivElement>(null)
  const [opener] = useState(captureFocus)
  useLayoutEffect(() => {
    layer.current!.focus({ preventScroll: true })
    return () => {
      if (isFocusLost()) restoreFocus(opener)
    }
  }, [opener])

  return (
    <div
      ref={layer}
      role="dialog"
      tabIndex={-1}
      aria-label={label}
      {...inertProps(isLeaving)}
      style={style}
      onKeyDown={({ key }) => key === 'Escape' && onClose()}
    >
      {children}
    </div>
  )
}

const style = { position: 'absolute', inset: 0, zIndex: 1, display: 'flex', flexDirection: 'column', outline: 'none' } as const
