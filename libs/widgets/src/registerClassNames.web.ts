import { cssInterop } from 'nativewind'
import { Image, KeyboardAvoidingView, Pressable, ScrollView, Text, View } from 'react-native'

// Components that accept classes in a browser. NativeWind's own list has all components of React Native and would load them before the
// first screen (metro.webStart.js). Register others where they are used, as `TextInput.ts` does; `npm run lint:custom` finds missing ones.
const asStyle = { className: 'style' } as const
cssInterop(Image, asStyle)
cssInterop(KeyboardAvoidingView, asStyle)
cssInterop(Pressable, asStyle)
cssInterop(Text, asStyle)
cssInterop(View, asStyle)
cssInterop(ScrollView, { ...asStyle, contentContainerClassName: 'contentContainerStyle' })
