import { afterPaint } from '@device/appState'
import { type PropsWithChildren, type ReactNode, useEffect, useState } from 'react'

/** Whether the component's first render is visible, so that slow content can follow. */
export function useIsPainted() {
  const [isPainted, setPainted] = useState(false)
  useEffect(() => afterPaint(() => setPainted(true)), [])
  return isPainted
}

/** Renders slow content after the first paint, so that a press gets an immediate response. */
export const AfterPaint = ({ fallback = null, children }: PropsWithChildren<{ fallback?: ReactNode }>) =>
  useIsPainted() ? children : fallback
