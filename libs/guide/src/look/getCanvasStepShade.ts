/** From 0 to 100, by the lightest and the darkest of the three channels. What is not written as #RRGGBB counts as light. */
function hexLightness(colour: string): number {
  const [, ...channels] = colour.match(/^#([\da-f]{2})([\da-f]{2})([\da-f]{2})$/i) ?? []
  if (!channels.length) return 100
  const values = channels.map((channel) => Number.parseInt(channel, 16) / 255)
  return ((Math.max(...values) + Math.min(...values)) / 2) * 100
}

/** A veil that lifts something off the canvas: each step is 8 % of black, on a dark canvas of white. */
export function getCanvasStepShade(colour: string, steps: number, mode: 'auto' | 'darker' | 'lighter' = 'auto'): string {
  const isDarker = mode === 'auto' ? hexLightness(colour) >= 50 : mode === 'darker'
  const alpha = Math.min(1, Math.round(steps * 8) / 100)
  return `rgba(${isDarker ? '0, 0, 0' : '255, 255, 255'}, ${alpha})`
}
