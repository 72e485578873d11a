import { drawDesk } from './src/desk'
import { closeSignIn } from './src/signedIn'

// loaded only where it is drawn: the page around the phone needs none of it
if (!closeSignIn() && !drawDesk()) require('./src/start')
