require('../buildSettings')
const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins')

/** Satellite maps on Android need an API key, which is a build setting. */
module.exports = (config) =>
  withAndroidManifest(config, (config) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(config.modResults)
    const key = process.env.MAPS_KEY
    if (key) AndroidConfig.Manifest.addMetaDataItemToMainApplication(application, 'com.google.android.geo.API_KEY', key)
    return config
  })
