const { withGradleProperties } = require('expo/config-plugins')

/** Android gives the app's plain storage 6 MB; venues, points and maps may need more. */
module.exports = (config) =>
  withGradleProperties(config, (config) => {
    config.modResults.push({ type: 'property', key: 'AsyncStorage_db_size_in_MB', value: '30' })
    return config
  })
