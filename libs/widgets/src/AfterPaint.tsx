import { afterPaint } from '@device/appState'
import { type PropsWithChildren, useEffect, useState } from 'react'

/** Draws what takes long when the frame around it can be seen: a press is answered at once. */
export function AfterPaint({ children }: PropsWithChildren) {
  const [isPainted, setPainted] = useState(false)
  useEffect(() => afterPaint(() => setPainted(true)), [])
  return isPainted ? children : null
}
