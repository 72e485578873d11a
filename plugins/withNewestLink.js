const { withMainActivity } = require('expo/config-plugins')

const begins = '    super.onCreate(null)\n  }\n'
const isBack = 'savedInstanceState != null || (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0'
const beginsWithNewest = `    if (${isBack}) intent.data = null
${begins}
  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`

/**
 * Where Android has ended the app meanwhile, React Native would follow the link that once started it, in place of a new one or of none:
 * until its `getInitialURL` tells them apart.
 */
module.exports = (config) =>
  withMainActivity(config, (config) => {
    const { contents } = config.modResults
    // a project that is not written anew
    if (contents.includes(beginsWithNewest)) return config
    if (!contents.includes(begins)) throw new Error('The main activity begins in another way: see plugins/withNewestLink.js')
    config.modResults.contents = contents
      .replace('import android.os.Bundle\n', 'import android.content.Intent\nimport android.os.Bundle\n')
      .replace(begins, beginsWithNewest)
    return config
  })
