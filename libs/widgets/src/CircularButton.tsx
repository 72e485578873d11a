import type { PropsWithChildren } from 'react'
import { PressableScale } from './PressableScale'

type CircularButtonProps = PropsWithChildren<{ label: string; onPress: () => void; className?: string }>

/** A round button that stands out on any image. */
export const CircularButton = ({ label, onPress, className = '', children }: CircularButtonProps) => (
  <PressableScale
    accessibilityRole="button"
    accessibilityLabel={label}
    hitSlop={10}
    onPress={onPress}
    className={`h-9 w-9 items-center justify-center rounded-full bg-black/35 ${className}`}
  >
    {children}
  </PressableScale>
)
