import '../global.css'
import { defineBackgroundTasks } from '@core/index'
import { allowRotation } from '@device/orientation'
import { registerRootComponent } from 'expo'
import { App } from './App'
import { addFontFaces } from './fontFaces'

// the phone may start the app for one of them alone and draw nothing: what only a component names is never loaded then
defineBackgroundTasks()
addFontFaces()
// the build lets the phone turn, for cameras alone
allowRotation(false)
registerRootComponent(App)
