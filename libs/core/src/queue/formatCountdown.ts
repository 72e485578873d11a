/** Returns "4:07", or "1:05:09" from one hour on. */
export function formatCountdown(seconds: number): string {
  const whole = Math.max(0, Math.floor(seconds))
  const minutes = Math.floor(whole / 60)
  const hours = Math.floor(minutes / 60)
  const twoDigits = (count: number) => String(count % 60).padStart(2, '0')
  return hours ? `${hours}:${twoDigits(minutes)}:${twoDigits(whole)}` : `${minutes}:${twoDigits(whole)}`
}
