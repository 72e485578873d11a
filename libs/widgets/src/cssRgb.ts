/** The supported notations, each with a function that parses a channel. */
const notations: { form: RegExp; read: (channel: string) => number }[] = [
  { form: /^rgba?\(\s*(\d{1,3})\s*,\s*(\d{1,3})\s*,\s*(\d{1,3})\s*(?:,\s*(?:0|0?\.\d+|1|1\.0)\s*)?\)$/i, read: Number },
  { form: /^#?([\da-f]{2})([\da-f]{2})([\da-f]{2})$/i, read: (channel) => Number.parseInt(channel, 16) },
  { form: /^#?([\da-f])([\da-f])([\da-f])$/i, read: (channel) => Number.parseInt(channel + channel, 16) },
]

const channelForm = /^\d+(\.\d+)?(\s+\d+(\.\d+)?){2}$/

/** The three channels as our CSS variables contain them ("30 110 153"). Returns black for an invalid colour. */
export function toCssRgb(colour: unknown): string {
  if (typeof colour !== 'string') return '0 0 0'
  const text = colour.trim()
  if (channelForm.test(text)) return text
  for (const { form, read } of notations) {
    const channels = form.exec(text)?.slice(1)
    if (channels) return channels.map(read).join(' ')
  }
  return '0 0 0'
}
