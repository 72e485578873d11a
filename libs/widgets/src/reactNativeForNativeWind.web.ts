// The parts of React Native that NativeWind uses in a browser (metro.webStart.js). After an upgrade, it may need more.
export { Appearance, AppState, StyleSheet } from 'react-native'
