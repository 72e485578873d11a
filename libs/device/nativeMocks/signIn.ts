// The browser with the sign-in page. On Android it is another app. On iOS it is part of this app, but Face ID may make the app inactive for
// a moment.

import { expoModule } from './expo'
import type { App } from './phone'

export const signIn = ({ system, schedule, emitDeviceEvent, setState, visit }: App) => ({
  ExpoWebBrowser: expoModule(
    system === 'android'
      ? {
          async openBrowserAsync(page: string) {
            schedule(async () => {
              setState('background')
              const url = await visit(page)
              // the app receives the URL before it is active
              emitDeviceEvent('url', { url })
              setState('active')
            })
            return { type: 'opened' }
          },
        }
      : {
          async openAuthSessionAsync(page: string) {
            setState('inactive')
            setState('active')
            return { type: 'success', url: await visit(page) }
          },
        },
  ),
})
