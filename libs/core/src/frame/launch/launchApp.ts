import { addFontFaces } from '@core/brand/fontFaces'
import { defineBackgroundTasks } from '@core/frame/start/backgroundTasks'
import { allowRotation } from '@device/orientation'
import { registerRootComponent } from 'expo'
import type { ComponentType } from 'react'
import type { BrowserOptions } from './browserOptions'
import { renderDesktopFrame } from './desktopFrame'
import { closeSignInPopup } from './signInPopup'

/** Starts a customer's app. `loadApp` is called only in windows that render the app. */
export function launchApp(loadApp: () => ComponentType, browser?: BrowserOptions) {
  if (closeSignInPopup() || renderDesktopFrame(browser)) return
  // before the app is loaded: the phone may run this script for a background task alone, without rendering anything
  defineBackgroundTasks()
  addFontFaces(browser?.fonts)
  // the native projects allow rotation, which only cameras use
  allowRotation(false)
  registerRootComponent(loadApp())
}
