import { createNavigatorFactory, StackRouter, type StackRouterOptions, useNavigationBuilder } from '@react-navigation/native'
import { outOfReach } from '@widgets/outOfReach'
import { StyleSheet, View } from 'react-native'
import type { createRootStack as phoneStack } from './rootStack'

type Options = { presentation?: string }
type RootStackProps = Parameters<typeof useNavigationBuilder>[1] & StackRouterOptions

/** What the roots need of a stack in a browser. The kit's own would make every first screen wait for its headers and colours. */
function RootStack(props: RootStackProps) {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(StackRouter, props)
  const optionsOf = (key: string) => (descriptors[key]?.options ?? {}) as Options
  const lastOpaque = state.routes.findLastIndex(({ key }) => optionsOf(key).presentation !== 'transparentModal')
  return (
    <NavigationContent>
      {state.routes.map(({ key }, index) => (
        <View
          key={key}
          {...outOfReach(index < state.index)}
          style={[StyleSheet.absoluteFill, { display: index < lastOpaque ? 'none' : 'flex' }]}
        >
          {descriptors[key]?.render()}
        </View>
      ))}
    </NavigationContent>
  )
}

export const createRootStack = createNavigatorFactory(RootStack) as unknown as typeof phoneStack
