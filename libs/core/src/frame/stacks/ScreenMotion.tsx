import type { ReactElement } from 'react'

export type ScreenMotionProps = {
  options: { animation?: string; headerShown?: boolean }
  route: { key: string; name: string }
  navigation: { getState(): { routes: { key: string }[] } }
  children: ReactElement
}

/** Native stacks animate their screens themselves. */
export const ScreenMotion = ({ children }: ScreenMotionProps) => children
