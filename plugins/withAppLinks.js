require('../buildSettings')

/**
 * Android opens links to these paths in the app; iOS reads its own list from the host. The host's other pages open in the browser. So do
 * app links without "venue" or "brand", such as "/ZANO_CR/map": no pattern can distinguish them from those pages.
 */
const paths = [{ pathPrefix: '/venue/' }, { pathPrefix: '/brand/' }, { pathPattern: '/.*/venue/.*' }]

/** Opens links from other apps in this one, once their host has confirmed the association: see RELEASING.md. */
module.exports = (config) => {
  const host = process.env.EXPO_PUBLIC_APPLINK_HOST
  if (!host) return config
  const links = {
    action: 'VIEW',
    category: ['DEFAULT', 'BROWSABLE'],
    autoVerify: true,
    data: paths.map((path) => ({ scheme: 'https', host, ...path })),
  }
  return {
    ...config,
    ios: { ...config.ios, associatedDomains: [`applinks:${host}`] },
    android: { ...config.android, intentFilters: [links] },
  }
}
