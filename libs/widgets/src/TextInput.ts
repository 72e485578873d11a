import { cssInterop } from 'nativewind'
import { TextInput } from 'react-native'

cssInterop(TextInput, { className: { target: 'style', nativeStyleToProp: { textAlign: true } } })

/** The phone's kit has it too; with classes it comes from here, since the first screen needs none. */
export { TextInput }
