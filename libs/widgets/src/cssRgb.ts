/** The supported notations, each with a function that parses a channel. */
const notations: { pattern: RegExp; parseChannel: (channel: string) => number }[] = [
  { pattern: /^rgba?\(\s*(\d{1,3})\s*,\s*(\d{1,3})\s*,\s*(\d{1,3})\s*(?:,\s*(?:0|0?\.\d+|1|1\.0)\s*)?\)$/i, parseChannel: Number },
  { pattern: /^#?([\da-f]{2})([\da-f]{2})([\da-f]{2})$/i, parseChannel: (channel) => Number.parseInt(channel, 16) },
  { pattern: /^#?([\da-f])([\da-f])([\da-f])$/i, parseChannel: (channel) => Number.parseInt(channel + channel, 16) },
]

const cssRgbPattern = /^\d+(\.\d+)?(\s+\d+(\.\d+)?){2}$/

/**
 * The three channels as our CSS variables contain them ("30 110 153"). Ignores the opacity in "rgba(…)". Returns black for all other
 * formats, such as colour names and #RRGGBBAA.
 */
export function toCssRgb(colour: unknown): string {
  if (typeof colour !== 'string') return '0 0 0'
  const text = colour.trim()
  if (cssRgbPattern.test(text)) return text
  for (const { pattern, parseChannel } of notations) {
    const channels = pattern.exec(text)?.slice(1)
    if (channels) return channels.map(parseChannel).join(' ')
  }
  return '0 0 0'
}
