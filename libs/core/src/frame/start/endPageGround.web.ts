/** What the page shows until the app does (public/index.html). The wheel would turn on beneath it. */
export const endPageGround = () => document.getElementById('ground')?.remove()
