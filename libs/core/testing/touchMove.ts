/** The responder event for a finger that moves between two points. */
export const touchMove = (from: readonly number[], to: readonly number[], startMs: number, durationMs: number) => ({
  nativeEvent: { touches: [{}] },
  touchHistory: {
    numberActiveTouches: 1,
    indexOfSingleActiveTouch: 0,
    mostRecentTimeStamp: startMs + durationMs,
    touchBank: [
      {
        touchActive: true,
        previousPageX: from[0],
        previousPageY: from[1],
        previousTimeStamp: startMs,
        currentPageX: to[0],
        currentPageY: to[1],
        currentTimeStamp: startMs + durationMs,
      },
    ],
  },
})
