const { AndroidConfig, withAndroidStyles } = require('expo/config-plugins')

/**
 * Until the first render, older Android versions show the logo of the project template, stretched over the screen.
 * Workaround: remove it when the template's `styles.xml` no longer contains `splashscreen_logo`.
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
