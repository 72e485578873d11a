const expoImport = require('expo/internal/async-require-module.js')

const fetchShared = () => {
  const address = document.querySelector('meta[name=shared-script]')?.content
  return address && globalThis.__loadBundleAsync(address)
}

/** What `import()` is in the browser's build: what later files share must be there before one of them runs (metro.config.js). */
async function laterImport(id, addresses, name) {
  // so that this file and the shared one come at the same time
  expoImport.prefetch(id, addresses)
  await fetchShared()
  return expoImport(id, addresses, name)
}

module.exports = Object.assign(laterImport, expoImport)
