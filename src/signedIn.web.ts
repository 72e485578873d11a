import { keepSignInAnswer } from '@device/signInWindow'

/** True: this window is only the pop-up that comes back from the sign-in page. It tells the app's own window, which closes it. */
export function closeSignIn(): boolean {
  if (window.location.pathname !== '/signed-in') return false
  // the guest has signed in on the app's own page: the app starts and completes the sign-in
  if (keepSignInAnswer()) return false
  // brings what `import()` fetches a build's later files with
  require('expo')
  import('@device/signIn').then(({ finishSignIn }) => {
    // somebody has opened the address by hand
    if (!finishSignIn()) window.location.replace('/')
  })
  return true
}
