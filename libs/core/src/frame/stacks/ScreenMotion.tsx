import type { ReactElement } from 'react'

export type ScreenMotionProps = {
  options: { animation?: string; headerShown?: boolean }
  route: { key: string; name: string }
  navigation: { getState(): { routes: { key: string }[] } }
  children: ReactElement
}

/** A phone's stack moves its screens by itself. */
export const ScreenMotion = ({ children }: ScreenMotionProps) => children
