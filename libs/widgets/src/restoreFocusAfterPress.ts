/** Not needed on phones: their screen readers move on automatically when an element is removed. */
export const restoreFocusAfterPress = () => () => {}
