import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { html, raw } from 'hono/html'

type Content = ReturnType<typeof html>

const sign = raw(readFileSync(join(__dirname, '../art/app/logo-mark.svg'), 'utf8'))

/** The frame of every page that people see. It loads nothing, so it also shows while the platform is told to fail. */
export const page = (title: string, content: Content | string) => html`<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>${title}</title>
    <style>
      * { box-sizing: border-box; font: inherit }
      body { margin: 0; padding: 24px 16px; background: #04202f; color: #0b3a4b; font: 16px/24px system-ui, sans-serif }
      main { max-width: 440px; margin: auto; padding: 24px; border-radius: 20px; background: #fff }
      body > svg { display: block; width: 64px; margin: 0 auto 24px }
      h1 { margin: 0 0 8px; font-size: 24px; line-height: 32px; font-weight: 700 }
      p { margin: 0 0 16px }
      small, label { display: block; color: #4a6572; font-size: 14px; line-height: 20px }
      label { margin-bottom: 4px }
      main > :last-child { margin-bottom: 0 }
      form { margin: 0 0 12px }
      button, input, select { width: 100%; min-height: 48px; padding: 10px 16px; border: 1px solid #c3d0d6; border-radius: 12px; background: #fff; color: inherit; text-align: left }
      button { cursor: pointer }
      button:hover { border-color: #0b3a4b }
      button.main { margin-top: 12px; border-color: #ffc202; background: #ffc202; font-weight: 700; text-align: center }
      :focus-visible { outline: 2px solid #0b3a4b; outline-offset: 2px }
    </style>
  </head>
  <body>
    ${sign}
    <main>
      <h1>${title}</h1>
      ${content}
    </main>
  </body>
</html>`
