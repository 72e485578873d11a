/** Settled from the start: when the phone runs the app for a background task alone, no picture ever comes. */
let firstPaint = Promise.resolve()
let settle = () => {}

export function trackFirstPaint() {
  firstPaint = new Promise((resolve) => {
    settle = resolve
  })
}

export const markFirstPaint = () => settle()

/** For work that a guest does not see: it would only delay the first screen. */
export const waitForFirstPaint = () => firstPaint
