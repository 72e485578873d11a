/** What the page shows until the app does (public/index.html). The wheel would turn on beneath it. It stays for the sign-in, whose window begins with it. */
export function hideWebSplash() {
  const ground = document.getElementById('ground')
  if (ground) ground.hidden = true
}
