/** The colour at an opacity from 0 to 1. What is not written in hex digits stays as it is. */
export function fadeColour(colour: string, opacity: number): string {
  const [, digits = ''] = /^#([\da-f]{3}|[\da-f]{6})$/i.exec(colour.trim()) ?? []
  const channels = (digits.length === 3 ? digits.replace(/./g, '$&$&') : digits).match(/../g)
  return channels ? `rgba(${channels.map((channel) => Number.parseInt(channel, 16)).join(', ')}, ${opacity})` : colour
}
