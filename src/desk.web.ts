import desk from '../art/app/desk.svg'
import { addFontFaces } from './fontFaces'

const phone = { width: 390, height: 844, bezel: 12, top: 47, bottom: 34 }

/** The name of the window inside the phone. Any other page that frames the app is none of our business, and may not even be asked. */
const insidePhone = 'inside-phone'

/**
 * On a wide window the app stands in a phone, in a window of its own from which it takes its sizes.
 * True: this page is only the ground around it.
 */
export function drawDesk(): boolean {
  if (window.parent !== window) {
    if (window.name === insidePhone) leaveRoomForCorners()
    return false
  }
  if (!window.matchMedia('(min-width: 600px) and (min-height: 500px)').matches) return false

  addFontFaces()
  document.head.append(element('style', { textContent: style }))
  const app = element('iframe', { name: insidePhone, src: window.location.href, title: document.title })
  const clock = element('time', {})
  const frame = element('main', {})
  frame.append(app, clock, element('hr', {}))
  document.body.replaceChildren(frame)

  const fit = () => frame.style.setProperty('scale', String(Math.min(1, (window.innerHeight - 32) / (phone.height + 2 * phone.bezel))))
  const tick = () => {
    clock.textContent = new Date().toLocaleTimeString('en-US', { hour: 'numeric', minute: '2-digit' }).replace(/\s?[AP]M/, '')
  }
  fit()
  tick()
  window.addEventListener('resize', fit)
  setInterval(tick, 1000)
  return true
}

/** The safe-area kit measures an element whose padding is the browser's own inset, which is 0 inside a page. */
function leaveRoomForCorners() {
  const rule = `div[style*="safe-area-inset"] { padding: ${phone.top}px 0 ${phone.bottom}px !important }`
  document.head.append(element('style', { textContent: rule }))
}

const element = <Name extends keyof HTMLElementTagNameMap>(name: Name, fields: Partial<HTMLElementTagNameMap[Name]>) =>
  Object.assign(document.createElement(name), fields)

const style = `
  body { height: 100vh; margin: 0; overflow: hidden; background: #04202f url(${desk.uri}) center / cover }
  main { position: absolute; top: 50%; left: 50%; translate: -50% -50%; width: ${phone.width}px; height: ${phone.height}px }
  /* its corners end under the frame: one that is cut where the frame begins leaves gaps, and in some browsers is not cut at all */
  iframe { display: block; width: 100%; height: 100%; border: 0; border-radius: 28px; background: #001722 }
  main::after { content: ''; position: absolute; inset: -${phone.bezel}px; border: ${phone.bezel}px solid #0b0d12; border-radius: 56px; pointer-events: none;
    box-shadow: 0 0 0 1px #3a4048, 0 24px 80px #0008 }
  time, hr { position: absolute; pointer-events: none; mix-blend-mode: difference; color: #fff; filter: grayscale(1) }
  time { top: 15px; left: 34px; font-weight: 600; font-size: 16px; line-height: 20px }
  hr { bottom: 8px; left: 50%; width: 134px; height: 5px; margin: 0 -67px; border: 0; border-radius: 5px; background: #fff }
`
