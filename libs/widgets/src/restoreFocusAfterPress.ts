/** A phone's screen reader goes on by itself where something has been taken away. */
export const restoreFocusAfterPress = () => () => {}
