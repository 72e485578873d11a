import { cssInterop } from 'nativewind'
import { Image, KeyboardAvoidingView, Pressable, ScrollView, Text, View } from 'react-native'

// What a browser may draw with classes. The style kit's own list has every component there is, and would run all of them before the
// first screen (metro.webStart.js). Another one joins beside its use, as `TextInput.ts` does; `npm run lint:custom` finds whom nobody has.
const asStyle = { className: 'style' } as const
cssInterop(Image, asStyle)
cssInterop(KeyboardAvoidingView, asStyle)
cssInterop(Pressable, asStyle)
cssInterop(Text, asStyle)
cssInterop(View, asStyle)
cssInterop(ScrollView, { ...asStyle, contentContainerClassName: 'contentContainerStyle' })
