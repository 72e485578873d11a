/** True: this window is only the pop-up that comes back from the sign-in page. It tells the app's own window, which closes it. */
export function closeSignIn(): boolean {
  if (window.location.pathname !== '/signed-in') return false
  // a build's later parts can be fetched only with it
  require('expo')
  import('@device/signIn').then(({ finishSignIn }) => {
    // somebody has opened the address by hand
    if (!finishSignIn()) window.location.replace('/')
  })
  return true
}
