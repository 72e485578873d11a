import type { PoiColours } from '../look/PoiColours'
import type { PoiStatus } from './resolvePoiStatus'

export function pillColours({ pillColor, color }: PoiStatus, colours: PoiColours): { bg: string; fg: string } {
  if (pillColor) return { bg: pillColor.bg, fg: pillColor.text }
  const byName = {
    green: { bg: colours.pillBgGreen, fg: colours.pillTextGreen },
    amber: { bg: colours.pillBgAmber, fg: colours.pillTextAmber },
    red: { bg: colours.pillBgRed, fg: colours.pillTextRed },
    gray: { bg: colours.pillBgGray, fg: colours.pillTextGray },
  }
  return byName[color]
}
