const { withAndroidManifest } = require('expo/config-plugins')

/** Android hides from `canOpen` every app whose scheme is not listed here. */
module.exports = (config, schemes) =>
  withAndroidManifest(config, (config) => {
    const intent = schemes.map((scheme) => ({
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': scheme } }],
    }))
    config.modResults.manifest.queries.push({ intent })
    return config
  })
