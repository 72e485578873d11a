const { mkdirSync, writeFileSync } = require('node:fs')
const { join } = require('node:path')
const { AndroidConfig, withAndroidManifest, withDangerousMod } = require('expo/config-plugins')

const allowLocalhost = `<domain-config cleartextTrafficPermitted="true">
    <domain includeSubdomains="false">127.0.0.1</domain>
  </domain-config>`
/** For debug builds: they load the app from a development server, whose address depends on the network. */
const allowAll = '<base-config cleartextTrafficPermitted="true" />'

const ruleByBuild = { main: allowLocalhost, debug: allowAll, debugOptimized: allowAll }

/** Released Android apps block plain HTTP. Allows it for the server that the app itself runs for its map. */
module.exports = (config) => {
  const withRules = withDangerousMod(config, [
    'android',
    (config) => {
      for (const [build, rule] of Object.entries(ruleByBuild)) {
        const folder = join(config.modRequest.platformProjectRoot, 'app/src', build, 'res/xml')
        mkdirSync(folder, { recursive: true })
        const rules = `<?xml version="1.0" encoding="utf-8"?>\n<network-security-config>\n  ${rule}\n</network-security-config>\n`
        writeFileSync(join(folder, 'network_security_config.xml'), rules)
      }
      return config
    },
  ])
  return withAndroidManifest(withRules, (config) => {
    AndroidConfig.Manifest.getMainApplicationOrThrow(config.modResults).$['android:networkSecurityConfig'] = '@xml/network_security_config'
    return config
  })
}
