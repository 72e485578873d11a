const { withMainActivity } = require('expo/config-plugins')

const endOfOnCreate = '    super.onCreate(null)\n  }\n'
const isOldIntent = 'savedInstanceState != null || (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0'
const patchedEnd = `    if (${isOldIntent}) intent.data = null
${endOfOnCreate}
  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`

/**
 * When a guest returns to an app that Android has killed in the background, React Native's `getInitialURL` returns the link that first
 * started it. It should return the link that they have just opened, or null if there is none.
 * Workaround: remove it when `getInitialURL` does.
 */
module.exports = (config) =>
  withMainActivity(config, (config) => {
    const { contents } = config.modResults
    // an existing project that already has this change
    if (contents.includes(patchedEnd)) return config
    if (!contents.includes(endOfOnCreate)) throw new Error('The template of MainActivity has changed: update plugins/withCurrentLink.js')
    config.modResults.contents = contents
      .replace('import android.os.Bundle\n', 'import android.content.Intent\nimport android.os.Bundle\n')
      .replace(endOfOnCreate, patchedEnd)
    return config
  })
