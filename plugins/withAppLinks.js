require('../buildSettings')

/** The host's other pages stay the browser's, and so does "/ZANO_CR/map", which only the app can tell from them. */
const paths = [{ pathPrefix: '/venue/' }, { pathPrefix: '/brand/' }, { pathPattern: '/.*/venue/.*' }]

/** Links open the app also from outside, once their host has vouched for it; RELEASING.md says how. */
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
