const { withAppDelegate } = require('expo/config-plugins')

const endOfLaunch = '    return super.application(application, didFinishLaunchingWithOptions: launchOptions)\n'
// `initializeReactHost` does nothing if React Native already runs. `default()` is nil in release builds, but the parameter must not be.
const patchedEnd = `    DispatchQueue.main.asyncAfter(deadline: .now() + 1) {
      factory.rootViewFactory.initializeReactHost(
        launchOptions: nil,
        bundleConfiguration: factory.bundleConfiguration,
        devMenuConfiguration: RCTDevMenuConfiguration.default() ?? RCTDevMenuConfiguration())
    }

${endOfLaunch}`

/**
 * Expo starts React Native when iOS connects a scene. When iOS starts the closed app in the background, for a geofence or a push, it
 * connects none, so no background task would run. If there is no scene after a second, this starts React Native without rendering anything.
 * A scene that connects later uses the same JavaScript runtime.
 * Workaround: remove it when Expo starts React Native without a scene.
 */
module.exports = (config) =>
  withAppDelegate(config, (config) => {
    const { contents } = config.modResults
    // an existing project that already has this change
    if (contents.includes(patchedEnd)) return config
    if (!contents.includes(endOfLaunch)) throw new Error('The template of AppDelegate has changed: update plugins/withBackgroundStart.js')
    config.modResults.contents = contents.replace(endOfLaunch, patchedEnd)
    return config
  })
