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
 * Replaces the native stack of React Navigation in browsers (metro.webStart.js). The native stack loads default
 * headers, which this app never shows, and measures each screen before the first paint. Here, only the `header` option
 * renders a header.
 */
function BrowserStack(props: StackProps) {
  const { state, descriptors, describe, navigation, NavigationContent } = useNavigationBuilder(StackRouter, props)
  const { colors } = useTheme()
  usePopToTopOnTabPress(navigation)
  const { routes, preloadedRoutes, index: activeIndex } = state as StackNavigationState<ParamListBase>
  const optionsOf = (key: string) => (descriptors[key]?.options ?? {}) as NativeStackNavigationOptions
  const isOpaque = (key: string) => optionsOf(key).presentation !== 'transparentModal'
  const lastOpaque = routes.map(({ key }) => isOpaque(key)).lastIndexOf(true)
  return (
    <NavigationContent>
      {/* preloaded screens come last */}
      {[...routes, ...preloadedRoutes].map((route, index) => {
        const scene = descriptors[route.key] ?? describe(route, true)
        const { header, headerShown = true, headerTransparent } = scene.options as NativeStackNavigationOptions
        const isVisible = index >= lastOpaque && index <= activeIndex
        const style: ViewStyle = {
          display: isVisible ? 'flex' : 'none',
          backgroundColor: isOpaque(route.key) ? colors.background : undefined,
        }
        return (
          <Scene key={route.key} isActive={index === activeIndex} isFirst={index === 0} style={style}>
            {headerShown && header && (
              <NavigationProvider route={route} navigation={scene.navigation as never}>
                <View style={[styles.header, headerTransparent && styles.floatingHeader]}>
                  {header({ route, options: scene.options, navigation: scene.navigation } as unknown as Parameters<typeof header>[0])}
                </View>
              </NavigationProvider>
            )}
            <View style={styles.screen}>{scene.render()}</View>
          </Scene>
        )
      })}
    </NavigationContent>
  )
}

type SceneProps = PropsWithChildren<{ isActive: boolean; isFirst: boolean; style: ViewStyle }>

/** Restores the focus when the guest returns to a screen, and focuses the title of a new one. The browser alone would focus nothing. */
function Scene({ isActive, isFirst, style, children }: SceneProps) {
  const scene = useRef<View>(null)
  const lastFocused = useRef<HTMLElement>(null)
  useLayoutEffect(() => {
    if (!isActive || !isFocusLost()) return
    lastFocused.current?.focus({ preventScroll: true })
    if (!isFirst && isFocusLost()) focusTitle(scene.current as unknown as HTMLElement)
  }, [isActive, isFirst])
  return (
    <View
      ref={scene}
      {...inertProps(!isActive)}
      onFocus={({ target }) => {
        lastFocused.current = target as unknown as HTMLElement
      }}
      style={[StyleSheet.absoluteFill, style]}
    >
      {children}
    </View>
  )
}

/** `addListener` is missing in the root stack, which is not inside tabs. */
type TabEvents = { addListener?: (event: 'tabPress', listener: (event: { defaultPrevented?: boolean }) => void) => () => void }

/** Goes back to the first screen when the guest presses the active tab. */
function usePopToTopOnTabPress(navigation: ReturnType<typeof useNavigationBuilder>['navigation']) {
  useEffect(
    () =>
      (navigation as unknown as TabEvents).addListener?.('tabPress', (event) => {
        if (!navigation.isFocused()) return
        // wait, because another listener may prevent the default
        requestAnimationFrame(() => {
          const { key, index } = navigation.getState()
          if (index > 0 && !event.defaultPrevented) navigation.dispatch({ ...StackActions.popToTop(), target: key })
        })
      }),
    [navigation],
  )
}

const styles = StyleSheet.create({
  header: { zIndex: 1 },
  floatingHeader: { position: 'absolute', top: 0, left: 0, right: 0 },
  screen: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
})

export const createNativeStackNavigator = createNavigatorFactory(BrowserStack)
