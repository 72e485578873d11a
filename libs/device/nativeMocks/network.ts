// Requests and network state. The phone is always connected to Wi-Fi.

import { expoModule, SharedObject } from './expo'
import type { App } from './phone'

type Init = { method: string; headers: [string, string][]; redirect: RequestRedirect }

export function network({ system, handleRequest, whileRunning }: App) {
  class NativeResponse extends SharedObject {
    reply?: Response
    get status() {
      return this.reply?.status
    }
    text() {
      return whileRunning(this.reply!.text())
    }
  }

  class NativeRequest extends SharedObject {
    constructor(readonly response: NativeResponse) {
      super()
    }
    async start(url: string, { method, headers, redirect }: Init, body: BodyInit | null) {
      this.response.reply = await whileRunning(handleRequest(url, { method, headers, redirect, body }))
    }
    async cancel() {}
  }

  const state = {
    type: 'wifi',
    isConnected: true,
    // on iOS the native code does not report whether the internet is reachable
    ...(system === 'android' && { isInternetReachable: true }),
    details: { isConnectionExpensive: false },
  }
  return {
    ExpoFetchModule: expoModule({ NativeRequest, NativeResponse }),
    RNCNetInfo: { configure() {}, addListener() {}, getCurrentState: async () => state },
  }
}
