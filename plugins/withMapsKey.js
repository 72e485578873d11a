require('../buildSettings')
const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins')

/** Android draws a satellite map only with a key of the build's own. */
module.exports = (config) =>
  withAndroidManifest(config, (config) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(config.modResults)
    const key = process.env.MAPS_KEY
    if (key) AndroidConfig.Manifest.addMetaDataItemToMainApplication(application, 'com.google.android.geo.API_KEY', key)
    return config
  })
