/** Until the screens have drawn something. Where there are none, nobody waits for them. */
let shown = Promise.resolve()
let tell = () => {}

export function expectFirstPicture() {
  shown = new Promise((resolve) => {
    tell = resolve
  })
}

export const tellOfFirstPicture = () => tell()

/** For what a guest does not look at: the first picture comes before it. */
export const afterFirstPicture = () => shown
