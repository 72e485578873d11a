/** Resolved by default, because nothing renders when the phone starts the app only for a background task. */
let firstPaint = Promise.resolve()
let settle = () => {}

export function trackFirstPaint() {
  firstPaint = new Promise((resolve) => {
    settle = resolve
  })
}

export const markFirstPaint = () => settle()

/** For background work that would delay the first screen. */
export const waitForFirstPaint = () => firstPaint
