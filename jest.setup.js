// the package renders nothing until the native side reports the safe area
jest.mock('react-native-safe-area-context', () => jest.requireActual('react-native-safe-area-context/jest/mock').default)

// the preset's mock records every call, and React calls this in every render
performance.now = Date.now
// 60 frames per second; the preset has 1,000
globalThis.requestAnimationFrame = (callback) => setTimeout(() => callback(jest.now()), 16)
