import type { IconComponent } from '@core/brand/Icons'
import { useZuActivePalette } from '@core/brand/palettes'
import { useFirstColour } from '@core/brand/useLook'
import { useOIDCAuth as useSession } from '@core/state/session/useOIDCAuth'
import { PressableScale } from '@widgets/PressableScale'
import { CaretRight } from 'phosphor-react-native/src/icons/CaretRight'
import { View } from 'react-native'
import { textColourOn } from './iconColourOn'
import { ZuText } from './ZuText'

type LoginButtonProps = {
  title?: string
  /** colour behind this button, which has no background of its own; defaults to the canvas */
  surface?: string
  /** a colour, or a colour name that `useFirstColour` accepts */
  chevronColor?: string
  ChevronRightIcon?: IconComponent
  /** replaces the hook of the same name, for example in tests */
  useOIDCAuth?: () => Pick<ReturnType<typeof useSession>, 'state' | 'mode' | 'prompt'>
}

/** Sign-in button for guests who are not signed in or whose session has expired. */
export function LoginButton({ title, surface, chevronColor, ChevronRightIcon = CaretRight, useOIDCAuth = useSession }: LoginButtonProps) {
  // React Compiler does not support hooks passed as props
  'use no memo'
  const { state, mode, prompt } = useOIDCAuth()
  const { canvas, textPrimary } = useZuActivePalette()
  const chevron = useFirstColour(chevronColor, 'colourLoginChevron', 'highlight') ?? textPrimary
  const background = surface ?? canvas
  if (mode === 'credentialed' && state === 'authenticated') return null

  return (
    <View className="items-center">
      {title && <ZuText component="Login" element="title" text={title} on={background} />}
      <PressableScale
        accessibilityRole="button"
        className="min-w-[200px] min-h-11 flex-row items-center justify-center"
        // `prompt` has logged the error, and the guest can press again
        onPress={() => void prompt({ isSignupFlow: false }).catch(() => {})}
      >
        <ZuText component="Login" element="button" textId="SignupLogin" on={background} />
        <ChevronRightIcon width={24} height={24} color={textColourOn(background, chevron, textPrimary)} />
      </PressableScale>
    </View>
  )
}
