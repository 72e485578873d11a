export const signInWindowName = 'sign-in'

/** undefined: nobody is signing in; null: there is no window for it */
let current: Window | null | undefined

/**
 * Only inside a press: Safari opens a window at no other moment, and the address of the sign-in page takes longer. The page finds its
 * window by name. Until the sign-in has ended, a further press only brings it to the front.
 */
export function openSignInWindow(): void {
  if (current !== undefined) {
    current?.focus()
    return
  }
  const [left, top] = [(window.screen.width - 500) / 2, (window.screen.height - 650) / 2].map((edge) => Math.max(0, edge))
  // without reception there will be no page
  current = navigator.onLine ? window.open('', signInWindowName, `popup,width=500,height=650,left=${left},top=${top}`) : null
  try {
    if (current) showGround(current.document)
  } catch {
    // the app was loaded anew since: what stands there is the sign-in page of before
  }
}

/** The ground and the wheel that this page has begun with, see public/index.html. */
function showGround(page: Document) {
  const ground = document.getElementById('ground')?.innerHTML ?? ''
  // not by its elements: Firefox would put an empty page in the place of this one
  page.write(`<!doctype html><meta name="viewport" content="width=device-width"><div id="ground">${ground}</div>`)
  page.close()
  page.title = document.title
}

/** The guest has turned back before there was a page. */
export const hasClosedSignInWindow = () => current?.closed === true

export function closeSignInWindow(): void {
  current?.close()
  current = undefined
}
