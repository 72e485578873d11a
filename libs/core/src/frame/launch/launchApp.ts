import { addFontFaces } from '@core/brand/fontFaces'
import { defineBackgroundTasks } from '@core/frame/start/backgroundTasks'
import { allowRotation } from '@device/orientation'
import { registerRootComponent } from 'expo'
import type { ComponentType } from 'react'
import type { BrowserOptions } from './browserOptions'
import { renderDesktopFrame } from './desktopFrame'
import { closeSignInPopup } from './signInPopup'

/** Starts a customer's app. Does not call `loadApp` in browser windows that only frame the app or complete a sign-in. */
export function launchApp(loadApp: () => ComponentType, browser?: BrowserOptions) {
  if (closeSignInPopup() || renderDesktopFrame(browser)) return
  // before the app is loaded: the phone may run this script for a background task alone, without rendering anything
  defineBackgroundTasks()
  addFontFaces(browser?.fonts)
  // the native projects allow rotation, which only the webcam player uses
  allowRotation(false)
  registerRootComponent(loadApp())
}
