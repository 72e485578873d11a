import { toCssRgb } from './cssRgb'

/** Whether the lightness in the HSL model is at least half. Colours in other formats than #RRGGBB count as light. */
function isLight(colour: string): boolean {
  if (!/^#[\da-f]{6}$/i.test(colour)) return true
  const channels = toCssRgb(colour).split(' ').map(Number)
  return Math.max(...channels) + Math.min(...channels) >= 255
}

/** A translucent colour for surfaces, lines and text on top of `colour`. Each step is 8 % of black, or of white on a dark `colour`. */
export function getCanvasStepShade(colour: string, steps: number, mode: 'auto' | 'darker' | 'lighter' = 'auto'): string {
  const isDarker = mode === 'auto' ? isLight(colour) : mode === 'darker'
  return `rgba(${isDarker ? '0, 0, 0' : '255, 255, 255'}, ${Math.min(1, steps * 0.08)})`
}
