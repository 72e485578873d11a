import { phone } from './phone'

export const canOpen = async (address: string) => phone.opens(address)

export async function openExternal(address: string) {
  if (!phone.opens(address)) return false
  phone.opened.push({ address, how: 'outside' })
  return true
}

export async function openBrowser(address: string, _toolbarColour: string) {
  if (!phone.opens(address)) return false
  phone.opened.push({ address, how: 'browser' })
  return true
}

export const hasAppSettings = true

export async function openAppSettings() {
  phone.opened.push({ address: 'app-settings:', how: 'outside' })
  return true
}

export const saveFile = (_name: string, _type: string, _text: string) => false
