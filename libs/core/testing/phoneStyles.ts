import postcss from 'postcss'
import { cssToReactNativeRuntime } from 'react-native-css-interop/dist/css-to-rn'
import { injectData } from 'react-native-css-interop/dist/runtime/native/styles'
import tailwind, { type Config } from 'tailwindcss'
import config from '../../../tailwind.config'

/** Compiles classes to the styles of a phone build. */
export async function compileForPhone(...classNames: string[]) {
  process.env.NATIVEWIND_OS = 'ios'
  const plugin = tailwind({ ...config, content: [{ raw: classNames.join(' ') }] } as Config)
  const { css } = await postcss([plugin]).process('@tailwind utilities;', { from: undefined })
  return cssToReactNativeRuntime(css, { inlineRem: 16 })
}

/** Makes views and texts apply these classes. By default, they ignore all classes in tests. */
export async function applyPhoneStyles(...classNames: string[]) {
  await import('react-native-css-interop/dist/runtime/components')
  injectData(await compileForPhone(...classNames))
}
