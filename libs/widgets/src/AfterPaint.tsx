import { afterPaint } from '@device/appState'
import { type PropsWithChildren, type ReactNode, useEffect, useState } from 'react'

/** True as soon as the component's first render is on the screen. Render slow content after that. */
export function useIsPainted() {
  const [isPainted, setPainted] = useState(false)
  useEffect(() => afterPaint(() => setPainted(true)), [])
  return isPainted
}

/** Renders slow content after the first paint, so that a press gets an immediate response. */
export const AfterPaint = ({ fallback = null, children }: PropsWithChildren<{ fallback?: ReactNode }>) =>
  useIsPainted() ? children : fallback
