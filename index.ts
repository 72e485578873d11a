import { renderDesktopFrame } from './src/desktopFrame'
import { closeSignIn } from './src/signedIn'

// loaded only where it is drawn: the page around the phone needs none of it
if (!closeSignIn() && !renderDesktopFrame()) require('./src/start')
