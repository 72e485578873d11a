/**
 * Hides the splash screen of public/index.html, whose spinner would otherwise keep running behind the app. Does not remove it, because the
 * sign-in window shows a copy of it.
 */
export function hideWebSplash() {
  const splash = document.getElementById('splash')
  if (splash) splash.hidden = true
}
