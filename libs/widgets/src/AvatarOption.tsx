import type { KeyboardEvent, PropsWithChildren } from 'react'
import { Platform, View } from 'react-native'
import { PressableScale } from './PressableScale'
import { RemoteImage } from './RemoteImage'

const isWeb = Platform.OS === 'web'

const steps: Record<string, number> = { ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1 }

/** Arrow keys move focus and selection, as in a native radio group. */
function selectWithArrowKeys(event: KeyboardEvent<HTMLElement>) {
  const step = steps[event.key]
  if (!step) return
  event.preventDefault()
  const options = [...event.currentTarget.querySelectorAll<HTMLElement>('[role=radio]')]
  const next = options[(options.indexOf(event.target as HTMLElement) + step + options.length) % options.length]
  next?.focus()
  next?.click()
}

/** The group around all avatars. In a browser it is a single tab stop. */
export const AvatarOptions = ({ label, className, children }: PropsWithChildren<{ label: string; className?: string }>) => (
  <View className={className} {...(isWeb && { role: 'radiogroup', 'aria-label': label, onKeyDown: selectWithArrowKeys })}>
    {children}
  </View>
)

type AvatarOptionProps = {
  url: string
  /** colour of the ring around the selected avatar */
  colour?: string
  ringClassName?: string
  isSelected: boolean
  /** whether Tab reaches this avatar: the selected one, or the first if none is selected */
  isTabStop: boolean
  opacity: number
  onPress: () => void
  testID?: string
}

/** The accessible name, from the file name: ".../guinea-pig.webp" becomes "guinea pig". */
const accessibleNameOf = (url: string) => (url.split('/').at(-1) ?? '').replace(/\.\w+$/, '').replaceAll('-', ' ')

/** One of the round avatars that a guest can choose. */
export const AvatarOption = ({
  url,
  colour,
  ringClassName = 'rounded-full border-4 p-0.5',
  isSelected,
  isTabStop,
  opacity,
  onPress,
  testID,
}: AvatarOptionProps) => (
  <PressableScale
    testID={testID}
    accessibilityLabel={accessibleNameOf(url)}
    {...(isWeb
      ? { accessibilityRole: 'radio', 'aria-checked': isSelected, tabIndex: isTabStop ? 0 : -1 }
      : { accessibilityRole: 'button', 'aria-selected': isSelected })}
    pressedOpacity={0.9}
    onPress={onPress}
    className="p-2"
  >
    <View className={ringClassName} style={{ borderColor: isSelected ? colour : 'transparent', opacity }}>
      <RemoteImage source={url || null} className="h-16 w-16 rounded-full" />
    </View>
  </PressableScale>
)
