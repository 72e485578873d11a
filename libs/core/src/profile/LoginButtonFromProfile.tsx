import { useZuActivePalette } from '@core/brand/palettes'
import { selectIsSignedIn } from '@core/state/session/auth'
import { useOIDCAuth } from '@core/state/session/useOIDCAuth'
import { useAppSelector } from '@core/state/store/store'
import { useProfileLoginButtonBottomOffset } from '@core/ui/tabs/tabBarVisibility'
import { ZuText } from '@core/ui/ZuText'
import { PressableScale } from '@widgets/PressableScale'
import { Animated, View } from 'react-native'

type LoginButtonFromProfileProps = { borderTopColor?: string; buttonBackgroundColor?: string }

/** The sign-in button above the tab bar. It moves with the tab bar when that hides. */
export function LoginButtonFromProfile({ borderTopColor = '#E5E7EB', buttonBackgroundColor = '#000000' }: LoginButtonFromProfileProps) {
  const { canvas } = useZuActivePalette()
  const { prompt } = useOIDCAuth()
  const isSignedIn = useAppSelector(selectIsSignedIn)
  const { bottomOffset, animatedStyle } = useProfileLoginButtonBottomOffset()
  if (isSignedIn) return null
  return (
    <Animated.View
      testID="login-button-from-profile"
      style={[
        { width: '100%', marginBottom: bottomOffset, borderTopWidth: 1, borderColor: borderTopColor, backgroundColor: canvas },
        animatedStyle,
      ]}
    >
      {/* covers the page behind and below the floating tab bar */}
      <View className="absolute inset-x-0 top-full" style={{ height: bottomOffset, backgroundColor: canvas }} />
      <PressableScale
        accessibilityRole="button"
        // `prompt` logs failures itself, and the guest can press again
        onPress={() => void prompt({ isSignupFlow: false }).catch(() => {})}
        className="m-4 min-h-[50px] items-center justify-center rounded-lg py-3"
        style={{ backgroundColor: buttonBackgroundColor }}
      >
        <ZuText component="LoginFromProfile" element="button" textId="SignupLogin" on={buttonBackgroundColor} />
      </PressableScale>
    </Animated.View>
  )
}
