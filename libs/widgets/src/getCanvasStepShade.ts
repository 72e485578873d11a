import { toCssRgb } from './cssRgb'

/** By the lightest and the darkest of the three channels. What is not written as #RRGGBB counts as light. */
function isLight(colour: string): boolean {
  if (!/^#[\da-f]{6}$/i.test(colour)) return true
  const channels = toCssRgb(colour).split(' ').map(Number)
  return Math.max(...channels) + Math.min(...channels) >= 255
}

/** A veil that lifts something off its canvas: each step is 8 % of black, on a dark canvas of white. */
export function getCanvasStepShade(colour: string, steps: number, mode: 'auto' | 'darker' | 'lighter' = 'auto'): string {
  const isDarker = mode === 'auto' ? isLight(colour) : mode === 'darker'
  return `rgba(${isDarker ? '0, 0, 0' : '255, 255, 255'}, ${Math.min(1, steps * 0.08)})`
}
