import {
  createNavigatorFactory,
  NavigationProvider,
  type ParamListBase,
  StackActions,
  type StackNavigationState,
  StackRouter,
  type StackRouterOptions,
  useNavigationBuilder,
  useTheme,
} from '@react-navigation/native'
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { focusTitle, isFocusLost } from '@widgets/focus'
import { inertProps } from '@widgets/inertProps'
import { type PropsWithChildren, useEffect, useLayoutEffect, useRef } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'

type StackProps = Parameters<typeof useNavigationBuilder>[1] & StackRouterOptions

/**
 * Replaces the native stack of React Navigation in browsers (metro.webStart.js). That one loads default headers, which this app never
 * shows, and measures each screen before the first paint. Here, a header is what the `header` option renders, and nothing else.
 */
function BrowserStack(props: StackProps) {
  const { state, descriptors, describe, navigation, NavigationContent } = useNavigationBuilder(StackRouter, props)
  const { colors } = useTheme()
  usePopByTab(navigation)
  const { routes, preloadedRoutes, index: front } = state as StackNavigationState<ParamListBase>
  const optionsOf = (key: string) => (descriptors[key]?.options ?? {}) as NativeStackNavigationOptions
  const isOpaque = (key: string) => optionsOf(key).presentation !== 'transparentModal'
  const lastOpaque = routes.findLastIndex(({ key }) => isOpaque(key))
  return (
    <NavigationContent>
      {/* preloaded screens come last */}
      {[...routes, ...preloadedRoutes].map((route, index) => {
        const scene = descriptors[route.key] ?? describe(route, true)
        const { header, headerShown = true, headerTransparent } = scene.options as NativeStackNavigationOptions
        const isSeen = index >= lastOpaque && index <= front
        const surface: ViewStyle = {
          display: isSeen ? 'flex' : 'none',
          backgroundColor: isOpaque(route.key) ? colors.background : undefined,
        }
        return (
          <Scene key={route.key} isFront={index === front} isFirst={index === 0} surface={surface}>
            {headerShown && header && (
              <NavigationProvider route={route} navigation={scene.navigation as never}>
                <View style={[styles.head, headerTransparent && styles.over]}>
                  {header({ route, options: scene.options, navigation: scene.navigation } as unknown as Parameters<typeof header>[0])}
                </View>
              </NavigationProvider>
            )}
            <View style={styles.screen}>{scene.render()}</View>
            {index > 0 && <Threshold />}
          </Scene>
        )
      })}
    </NavigationContent>
  )
}

/** New screens appear immediately. Ignores the second click of a double click, which was meant for the previous screen. */
function Threshold() {
  useEffect(() => {
    const end = () => document.removeEventListener('click', refuse, true)
    function refuse(press: MouseEvent) {
      // `detail` counts quick clicks on the same spot. A count below 2 starts again, so that click is for this screen.
      if (press.detail < 2) return end()
      press.stopPropagation()
      press.preventDefault()
    }
    document.addEventListener('click', refuse, true)
    return end
  }, [])
  return null
}

type SceneProps = PropsWithChildren<{ isFront: boolean; isFirst: boolean; surface: ViewStyle }>

/** Restores the focus when the guest returns to a screen, and focuses the title of a new one. Otherwise, focus moves to the page itself. */
function Scene({ isFront, isFirst, surface, children }: SceneProps) {
  const scene = useRef<View>(null)
  const lastFocused = useRef<HTMLElement>(null)
  useLayoutEffect(() => {
    if (!isFront || !isFocusLost()) return
    lastFocused.current?.focus({ preventScroll: true })
    if (!isFirst && isFocusLost()) focusTitle(scene.current as unknown as HTMLElement)
  }, [isFront, isFirst])
  return (
    <View
      ref={scene}
      {...inertProps(!isFront)}
      onFocus={({ target }) => {
        lastFocused.current = target as unknown as HTMLElement
      }}
      style={[StyleSheet.absoluteFill, surface]}
    >
      {children}
    </View>
  )
}

/** The root stack is not inside tabs, so it has no `addListener`. */
type Tabs = { addListener?: (event: 'tabPress', heard: (press: { defaultPrevented?: boolean }) => void) => () => void }

/** Goes back to the first screen when the guest presses the active tab. */
function usePopByTab(navigation: ReturnType<typeof useNavigationBuilder>['navigation']) {
  useEffect(
    () =>
      (navigation as unknown as Tabs).addListener?.('tabPress', (press) => {
        if (!navigation.isFocused()) return
        // wait, because another listener may prevent the default
        requestAnimationFrame(() => {
          const { key, index } = navigation.getState()
          if (index > 0 && !press.defaultPrevented) navigation.dispatch({ ...StackActions.popToTop(), target: key })
        })
      }),
    [navigation],
  )
}

const styles = StyleSheet.create({
  head: { zIndex: 1 },
  over: { position: 'absolute', top: 0, left: 0, right: 0 },
  screen: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
})

export const createNativeStackNavigator = createNavigatorFactory(BrowserStack)
