// The browser that opens over the app. For Android it is another app; an iPhone's belongs to the app, but may ask for the guest's face.

import { expoModule } from './expo'
import type { App } from './phone'

export const signIn = ({ system, later, tell, turn, visit }: App) => ({
  ExpoWebBrowser: expoModule(
    system === 'android'
      ? {
          async openBrowserAsync(page: string) {
            later(async () => {
              turn('background')
              const url = await visit(page)
              // the app hears of the address before it is in front
              tell('url', { url })
              turn('active')
            })
            return { type: 'opened' }
          },
        }
      : {
          async openAuthSessionAsync(page: string) {
            turn('inactive')
            turn('active')
            return { type: 'success', url: await visit(page) }
          },
        },
  ),
})
