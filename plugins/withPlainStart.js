const { AndroidConfig, withAndroidStyles } = require('expo/config-plugins')

/**
 * Until the app draws, older Androids show the project template's own drawing, stretched over the screen: for as long as its `styles.xml`
 * names `splashscreen_logo`.
 */
module.exports = (config) =>
  withAndroidStyles(config, (config) => {
    config.modResults = AndroidConfig.Styles.assignStylesValue(config.modResults, {
      add: true,
      parent: { name: 'Theme.App.SplashScreen', parent: 'AppTheme' },
      name: 'android:windowBackground',
      value: '@color/splashscreen_background',
    })
    return config
  })
