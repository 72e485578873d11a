import type { KeyboardEvent, PropsWithChildren } from 'react'
import { Platform, View } from 'react-native'
import { PressableScale } from './PressableScale'
import { RemoteImage } from './RemoteImage'

const isWeb = Platform.OS === 'web'

const steps: Record<string, number> = { ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1 }

/** As a browser does it with choices of its own: the next one has the keyboard, and is chosen. */
function chooseByArrow(event: KeyboardEvent<HTMLElement>) {
  const step = steps[event.key]
  if (!step) return
  event.preventDefault()
  const faces = [...event.currentTarget.querySelectorAll<HTMLElement>('[role=radio]')]
  const next = faces[(faces.indexOf(event.target as HTMLElement) + step + faces.length) % faces.length]
  next?.focus()
  next?.click()
}

/** Holds all faces that there are to choose from. In a browser they are a single stop on the way through the page. */
export const AvatarOptions = ({ label, className, children }: PropsWithChildren<{ label: string; className?: string }>) => (
  <View className={className} {...(isWeb && { role: 'radiogroup', 'aria-label': label, onKeyDown: chooseByArrow })}>
    {children}
  </View>
)

type FaceChoiceProps = {
  address: string
  /** of the ring around the chosen one */
  colour?: string
  ringClassName?: string
  isSelected: boolean
  /** the keyboard comes to this one first: the chosen one, or the first of all */
  isStop: boolean
  /** how clearly it is seen */
  opacity: number
  onPress: () => void
  testID?: string
}

/** What a screen reader calls a picture: ".../guinea-pig.webp" as one says it. */
const inWords = (address: string) => (address.split('/').at(-1) ?? '').replace(/\.\w+$/, '').replaceAll('-', ' ')

/** One of the round pictures from which a guest chooses his face. */
export const AvatarOption = ({
  address,
  colour,
  ringClassName = 'rounded-full border-4 p-0.5',
  isSelected,
  isStop,
  opacity,
  onPress,
  testID,
}: FaceChoiceProps) => (
  <PressableScale
    testID={testID}
    accessibilityLabel={inWords(address)}
    {...(isWeb
      ? { accessibilityRole: 'radio', 'aria-checked': isSelected, tabIndex: isStop ? 0 : -1 }
      : { accessibilityRole: 'button', 'aria-selected': isSelected })}
    pressedOpacity={0.9}
    onPress={onPress}
    className="p-2"
  >
    <View className={ringClassName} style={{ borderColor: isSelected ? colour : 'transparent', opacity }}>
      <RemoteImage source={address || null} className="h-16 w-16 rounded-full" />
    </View>
  </PressableScale>
)
