import { readFileSync } from 'node:fs'
import { writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import type { Browser } from '@playwright/test'
import type { Park } from '../services/data/parks/park'
import { mapColours } from '../services/webMap/mapColours'
import { parkDrawing } from '../services/webMap/parkDrawing'

const font = readFileSync(join(__dirname, '../node_modules/@expo-google-fonts/sora/600SemiBold/Sora_600SemiBold.ttf'), 'base64')

const headings = { ride: 'Rides', show: 'Shows', food: 'Food', shop: 'Shops', service: 'Services' }

/** Writes the printable map of a park as a PDF: its drawing with numbers, and a legend. */
export async function trailMap(browser: Browser, park: Park, venueId: string) {
  const { ground, outline, pin, pinIcon, lamp } = mapColours[venueId]!
  const places = park.places.filter(({ kind }) => kind !== 'camera')
  const numbers = places.map(({ at: [x, y] }, index) => `<b style="left:${x}%;top:${y}%">${index + 1}</b>`)
  const lists = Object.entries(headings).map(([kind, heading]) => {
    const rows = places.map((place, index) => (place.kind === kind ? `<li value="${index + 1}">${place.name}</li>` : ''))
    return `<section><h2>${heading}</h2><ol>${rows.join('')}</ol></section>`
  })
  const page = await browser.newPage({ viewport: { width: 800, height: 800 } })
  await page.setContent(`<style>
    @font-face { font-family: Sora; src: url(data:font/ttf;base64,${font}) }
    * { margin: 0; padding: 0 }
    body { background: ${ground}; color: ${lamp ?? outline}; font: 600 15px/22px Sora, system-ui, sans-serif }
    h1 { padding: 28px 32px 20px; font-size: 34px; line-height: 40px }
    div { position: relative } svg { display: block; width: 100%; height: auto }
    b { position: absolute; translate: -50% -50%; width: 26px; height: 26px; border-radius: 13px; background: ${pin}; color: ${pinIcon}; font-size: 13px; line-height: 26px; text-align: center }
    main { columns: 3; padding: 24px 32px } section { break-inside: avoid; margin-bottom: 16px } h2 { font-size: 17px; line-height: 26px } li { margin-left: 26px }
  </style><h1>${park.name}</h1><div>${parkDrawing(park, venueId)}${numbers.join('')}</div><main>${lists.join('')}</main>`)
  await page.evaluate(() => document.fonts.ready.then(() => {}))
  const height = await page.evaluate(() => document.body.scrollHeight)
  const path = join(__dirname, `../services/webMap/trails/${venueId}.pdf`)
  const sheet = await page.pdf({ width: '800px', height: `${height + 8}px`, printBackground: true })
  // a fixed creation date, so that the same map produces the same file
  await writeFile(path, sheet.toString('latin1').replace(/D:\d{14}/g, 'D:20000101120000'), 'latin1')
  await page.close()
}
