import '../global.css'
import { allowTurning } from '@device/orientation'
import { registerRootComponent } from 'expo'
import { App } from './App'
import { addFontFaces } from './fontFaces'

addFontFaces()
// the build lets the phone turn, for cameras alone
allowTurning(false)
registerRootComponent(App)
