/*
 * Builds complete HTML documents in one shared layout. The logo and two weights of the font are
 * read from disk when the module loads and are then reused for each page. The function page
 * combines them with a title, content and the colours of a venue. Hono's html escapes plain
 * strings but inserts results of html and raw unchanged, so the type of the content decides
 * whether its markup survives.
 */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { html, raw } from 'hono/html'
import { type PageColours, pageColours } from './data/pageColours'

type Content = ReturnType<typeof html>

/**
 * Without raw, the SVG would be escaped and appear as text. Since it is read during import, a
 * missing file keeps the module from loading, and a changed one shows only after a restart.
 */
const logo = raw(readFileSync(join(__dirname, '../art/app/logo-mark.svg'), 'utf8'))

const fontFile = (variant: string) => readFileSync(require.resolve(`@expo-google-fonts/sora/${variant}.ttf`), 'base64')
/**
 * The weights have to match those in the styles of the page, 400 for text and 700 for headings, or
 * the browser substitutes another face.
 */
const font = (weight: number, variant: string) =>
  `@font-face { font-family: Sora; font-weight: ${weight}; src: url(data:font/ttf;base64,${fontFile(variant)}) }`
const fonts = raw(font(400, '400Regular/Sora_400Regular') + font(700, '700Bold/Sora_700Bold'))

const defaultColours: PageColours = { canvas: '#FFFFFF', text: '#001722', main: '#001722' }

/**
 * Without an aspect ratio to preserve, the hills stretch to the full width of the window at a
 * fixed height. Their colour and position come from the class "hills" in the styles of the page.
 */
export const hills = html`<svg class="hills" viewBox="0 0 390 150" preserveAspectRatio="none" aria-hidden="true">
  <path d="M0 56C45 32 85 32 130 42S205 56 245 40 340 8 390 33V150H0Z" />
  <path d="M0 100C50 88 105 102 160 106S250 72 300 74 360 88 390 92V150H0Z" />
</svg>`

/**
 * The layout of all HTML pages, in the colours of the venue if there is one. Styles, fonts and drawings are inlined, so that pages also
 * work while the platform simulates faults.
 */
export function page(title: string, content: Content | string, venueId = '') {
  // An empty or unknown id finds no colours. The page then uses the default ones and shows the
  // logo, which pages of a venue omit.
  const venueColours = pageColours[venueId]
  const { canvas, text, main } = venueColours ?? defaultColours
  return html`<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>${title}</title>
    <style>
      ${fonts}
      * { box-sizing: border-box; font: inherit }
      body { margin: 0; padding: 24px 16px; background: ${canvas}; color: ${text}; font: 16px/24px Sora, sans-serif }
      main { max-width: 440px; margin: auto }
      .sign { width: 56px; margin-bottom: 16px; padding: 6px; border-radius: 14px; background: #04202f }
      .sign > svg { display: block }
      .hills { position: fixed; bottom: 0; left: 0; z-index: -1; width: 100%; height: 150px; fill: ${main}; fill-opacity: .06 }
      h1 { margin: 0 0 4px; font-size: 24px; line-height: 32px; font-weight: 700 }
      section { padding-top: 32px }
      section h1 { font-size: 20px; line-height: 28px }
      b { font-weight: 700 }
      p { margin: 0 0 16px }
      small, label { display: block; font-size: 14px; line-height: 20px; opacity: .85 }
      label { margin-bottom: 4px }
      form { margin: 0 0 12px }
      button, input, select { width: 100%; min-height: 48px; padding: 10px 16px; border: 1px solid color-mix(in srgb, ${text} 24%, ${canvas}); border-radius: 12px; background: ${canvas}; color: inherit; text-align: left }
      button { cursor: pointer }
      button:hover { border-color: ${text} }
      button.main { margin-top: 16px; border-color: ${main}; background: ${main}; color: ${canvas}; font-weight: 700; letter-spacing: .15px; text-align: center }
      :focus-visible { outline: 2px solid ${text}; outline-offset: 2px }
    </style>
  </head>
  <body>
    ${hills}
    <main>
      ${venueColours ? '' : html`<div class="sign">${logo}</div>`}
      <h1>${title}</h1>
      ${content}
    </main>
  </body>
</html>`
}
