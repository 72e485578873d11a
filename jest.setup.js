// the kit draws nothing before the phone has told its insets
jest.mock('react-native-safe-area-context', () => jest.requireActual('react-native-safe-area-context/jest/mock').default)

// the kit's own writes down each call, and React asks for the time with everything that it draws
performance.now = Date.now
// frames of sixty a second: the kit's own come at each millisecond
globalThis.requestAnimationFrame = (draw) => setTimeout(() => draw(jest.now()), 16)
