/** The responder event for a finger that moves between two points. Both times are in ms. */
export const touchMove = (from: readonly number[], to: readonly number[], at: number, ms: number) => ({
  nativeEvent: { touches: [{}] },
  touchHistory: {
    numberActiveTouches: 1,
    indexOfSingleActiveTouch: 0,
    mostRecentTimeStamp: at + ms,
    touchBank: [
      {
        touchActive: true,
        previousPageX: from[0],
        previousPageY: from[1],
        previousTimeStamp: at,
        currentPageX: to[0],
        currentPageY: to[1],
        currentTimeStamp: at + ms,
      },
    ],
  },
})
