/** Settled from the start: when the phone runs the app for a background task alone, no picture ever comes. */
let firstPicture = Promise.resolve()
let settle = () => {}

export function expectFirstPicture() {
  firstPicture = new Promise((resolve) => {
    settle = resolve
  })
}

export const tellOfFirstPicture = () => settle()

/** For work that a guest does not see: it would only delay the first screen. */
export const afterFirstPicture = () => firstPicture
