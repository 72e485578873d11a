import { drawDesk } from './src/desk'

// loaded only where it is drawn: the page around the phone needs none of it
if (!drawDesk()) require('./src/start')
