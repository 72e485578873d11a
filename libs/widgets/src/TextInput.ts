import { cssInterop } from 'nativewind'
import { TextInput } from 'react-native'

cssInterop(TextInput, { className: { target: 'style', nativeStyleToProp: { textAlign: true } } })

/** React Native's `TextInput` with support for classes. Registered here and not at startup, because the first screen has no input. */
export { TextInput }
