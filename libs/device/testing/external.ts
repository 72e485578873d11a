import { phone } from './phone'

export const canOpen = async (url: string) => phone.opens(url)

export async function openExternal(url: string) {
  if (!phone.opens(url)) return false
  phone.opened.push({ url, how: 'outside' })
  return true
}

export async function openBrowser(url: string, _toolbarColour: string) {
  if (!phone.opens(url)) return false
  phone.opened.push({ url, how: 'browser' })
  return true
}

export const hasAppSettings = true

export async function openAppSettings() {
  phone.opened.push({ url: 'app-settings:', how: 'outside' })
  return true
}

export const saveFile = (_name: string, _type: string, _text: string) => false
