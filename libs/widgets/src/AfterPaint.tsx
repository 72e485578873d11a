import { afterPaint } from '@device/appState'
import { type PropsWithChildren, type ReactNode, useEffect, useState } from 'react'

/** Whether the first picture of what asks can be seen: the rest of it may take its time. */
export function useIsPainted() {
  const [isPainted, setPainted] = useState(false)
  useEffect(() => afterPaint(() => setPainted(true)), [])
  return isPainted
}

/** Draws what takes long when the frame around it can be seen: a press is answered at once. */
export const AfterPaint = ({ fallback = null, children }: PropsWithChildren<{ fallback?: ReactNode }>) =>
  useIsPainted() ? children : fallback
