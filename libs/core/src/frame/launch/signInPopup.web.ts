import { storeSignInResponse } from '@device/signInWindow'

/**
 * Returns true if this window is the sign-in pop-up that the identity service has sent back to our site. It passes the result to the
 * app's own window, which closes the pop-up.
 */
export function closeSignInPopup(): boolean {
  if (window.location.pathname !== '/signed-in') return false
  // the sign-in page had replaced the app in this window, without a pop-up: start the app, which completes the sign-in
  if (storeSignInResponse()) return false
  // installs the loader that the following `import()` needs
  require('expo')
  import('@device/signIn').then(({ finishSignIn }) => {
    // false if someone opened this URL by hand
    if (!finishSignIn()) window.location.replace('/')
  })
  return true
}
