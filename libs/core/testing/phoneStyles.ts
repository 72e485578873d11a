import postcss from 'postcss'
import { cssToReactNativeRuntime } from 'react-native-css-interop/dist/css-to-rn'
import { injectData } from 'react-native-css-interop/dist/runtime/native/styles'
import tailwind, { type Config } from 'tailwindcss'
import config from '../../../tailwind.config'

/** What a phone build makes of class strings, by class. */
export async function compileForPhone(...classNames: string[]) {
  process.env.NATIVEWIND_OS = 'ios'
  const plugin = tailwind({ ...config, content: [{ raw: classNames.join(' ') }] } as Config)
  const { css } = await postcss([plugin]).process('@tailwind utilities;', { from: undefined })
  return cssToReactNativeRuntime(css, { inlineRem: 16 })
}

/** Lets the views and texts of a test wear these classes, which they ignore without. */
export async function wearOnPhone(...classNames: string[]) {
  await import('react-native-css-interop/dist/runtime/components')
  injectData(await compileForPhone(...classNames))
}
