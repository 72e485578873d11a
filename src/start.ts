import '../global.css'
import { registerRootComponent } from 'expo'
import { App } from './App'
import { addFontFaces } from './fontFaces'

addFontFaces()
registerRootComponent(App)
