import { launchApp } from '@core/index'
import { browserOptions } from './src/browserOptions'

launchApp(() => require('./src/App').App, browserOptions)
