/** Resolved by default, because nothing renders when the phone starts the app only for a background task. */
let firstPaint = Promise.resolve()
let resolveFirstPaint = () => {}

export function trackFirstPaint() {
  firstPaint = new Promise((resolve) => {
    resolveFirstPaint = resolve
  })
}

export const markFirstPaint = () => resolveFirstPaint()

/** For background work that would delay the first screen. */
export const waitForFirstPaint = () => firstPaint
