// The parts of React Native that FlashList uses in a browser (metro.webStart.js). After an upgrade, it may need more.
export { Animated, I18nManager, PixelRatio, Platform, RefreshControl, ScrollView, Text, View } from 'react-native'
