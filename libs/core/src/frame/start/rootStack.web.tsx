import {
  createNavigatorFactory,
  type ParamListBase,
  type StackNavigationState,
  StackRouter,
  type StackRouterOptions,
  useNavigationBuilder,
} from '@react-navigation/native'
import { outOfReach } from '@widgets/outOfReach'
import { StyleSheet, View } from 'react-native'
import type { createRootStack as phoneStack } from './rootStack'

type Options = { presentation?: string }
type RootStackProps = Parameters<typeof useNavigationBuilder>[1] & StackRouterOptions

/** What the roots need of a stack in a browser. The kit's own would make every first screen wait for its headers and colours. */
function RootStack(props: RootStackProps) {
  const { state, descriptors, describe, NavigationContent } = useNavigationBuilder(StackRouter, props)
  const optionsOf = (key: string) => (descriptors[key]?.options ?? {}) as Options
  const lastOpaque = state.routes.findLastIndex(({ key }) => optionsOf(key).presentation !== 'transparentModal')
  return (
    <NavigationContent>
      {/* those that are prepared come last */}
      {[...state.routes, ...(state as StackNavigationState<ParamListBase>).preloadedRoutes].map((route, index) => (
        <View
          key={route.key}
          {...outOfReach(index !== state.index)}
          style={[StyleSheet.absoluteFill, { display: index < lastOpaque || index > state.index ? 'none' : 'flex' }]}
        >
          {(descriptors[route.key] ?? describe(route, true)).render()}
        </View>
      ))}
    </NavigationContent>
  )
}

export const createRootStack = createNavigatorFactory(RootStack) as unknown as typeof phoneStack
