import type { ComponentProps } from 'react'
import { type GestureResponderEvent, type NativeTouchEvent, Pressable as UnguardedPressable } from 'react-native'

type PressableProps = ComponentProps<typeof UnguardedPressable> & { 'aria-current'?: boolean }

type Tap = { x: number; y: number; time: number; button: unknown; name: string }
let lastTap: Tap | undefined

/** 600 ms are enough for two slow taps, but not for reading what the first one has opened. */
const isQuickRepeat = (first: Tap, { x, y, time }: Tap) => time - first.time < 600 && Math.hypot(x - first.x, y - first.y) < 24

/** Whether this is the second tap of a double tap, and the first one was for another button. */
function isStray(event: GestureResponderEvent | undefined, props: PressableProps) {
  const press = event?.nativeEvent as Partial<NativeTouchEvent & PointerEvent> | undefined
  // keyboards, screen readers and tests press without a position
  if (!press?.pageX || !press.pageY) return false
  const button = event!.currentTarget as unknown as Element
  // The name changes if another press would do something else: "Add to plan" becomes "Remove from plan", and a press on the current tab
  // resets it. Only letters count, because the number in a button may change with each press.
  const { accessibilityLabel: label, 'aria-selected': isSelected, 'aria-current': isCurrent } = props
  const name = `${label} ${isSelected ?? isCurrent} ${button.textContent}`.replace(/\P{L}/gu, '')
  const tap = { x: press.pageX, y: press.pageY, time: press.timestamp ?? press.timeStamp ?? 0, button, name }
  const first = lastTap
  lastTap = tap
  // browsers count the clicks of a mouse, but on iPhones each tap is the first one
  const isFirstClick = press.pointerType === 'mouse' && press.detail === 1
  const isDouble = first && !isFirstClick && isQuickRepeat(first, tap)
  // two quick presses on "Back" go back twice, although each screen has its own button
  if (!isDouble || (first.name === name && (first.button === button || label === 'Back'))) return false
  // Further taps are ignored until a pause of 300 ms. Slower ones are on purpose, such as those on "Remove" of one item after the other.
  lastTap = { ...first, time: tap.time - 300 }
  return true
}

/**
 * React Native's `Pressable`, but it ignores the second tap of a double tap that was meant for another button: whatever a press opens,
 * closes or changes may put this one under the finger.
 */
export function Pressable({ onPress, ...props }: PressableProps) {
  return <UnguardedPressable {...props} onPress={onPress && ((event) => void (isStray(event, props) || onPress(event)))} />
}
