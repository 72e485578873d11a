const { withGradleProperties } = require('expo/config-plugins')

/** Android limits plain storage to 6 MB by default. Venues, points and maps may need more. */
module.exports = (config) =>
  withGradleProperties(config, (config) => {
    config.modResults.push({ type: 'property', key: 'AsyncStorage_db_size_in_MB', value: '30' })
    return config
  })
