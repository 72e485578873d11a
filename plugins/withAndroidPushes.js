require('../buildSettings')
const { WarningAggregator, withAndroidManifest } = require('expo/config-plugins')

/** Push notifications on Android go through Firebase, which identifies the app by the file at `GOOGLE_SERVICES_FILE`. */
module.exports = (config) => {
  const googleServicesFile = process.env.GOOGLE_SERVICES_FILE
  if (googleServicesFile) return { ...config, android: { ...config.android, googleServicesFile } }
  // warns when the Android project is generated, not whenever Expo reads its configuration
  return withAndroidManifest(config, (config) => {
    WarningAggregator.addWarningAndroid('GOOGLE_SERVICES_FILE', 'Not set, so the app cannot receive push notifications. See .env.example')
    return config
  })
}
