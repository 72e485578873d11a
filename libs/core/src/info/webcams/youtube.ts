/** Some venues use URLs without "https://". */
const withScheme = (url: string) => (url.includes('://') ? url : `https://${url}`)

/** Returns the video id in a URL of the service, else undefined. */
export function youtubeId(url: string): string | undefined {
  const fullUrl = withScheme(url)
  if (!URL.canParse(fullUrl)) return undefined
  const { hostname, pathname, searchParams } = new URL(fullUrl)
  const host = hostname.replace(/^(www|m)\./, '')
  const [first, second] = pathname.split('/').filter(Boolean)
  if (host === 'youtu.be') return first
  if (host !== 'youtube.com') return undefined
  return first === 'embed' || first === 'live' ? second : (searchParams.get('v') ?? undefined)
}

/** Converts a video's URL to its embed page, because the service allows only those in iframes. Returns other URLs unchanged. */
export function toYouTubeEmbedUrl(url: string): string {
  const id = youtubeId(url)
  if (!id) return url
  return url.includes('/embed/') ? withScheme(url) : `https://www.youtube.com/embed/${encodeURIComponent(id)}`
}

export const watchPage = (id: string) => `https://m.youtube.com/watch?v=${encodeURIComponent(id)}`

/** The service sends its mobile page only to known browsers. */
export const watchPageUserAgent =
  'Mozilla/5.0 (Linux; Android 13) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/120.0.0.0 Mobile Safari/537.36'

const player = '#player-container-id, .html5-video-player, video'

const hiddenElements = [
  'ytm-mobile-topbar-renderer, header, ytm-pivot-bar-renderer',
  'ytm-slim-video-metadata-section-renderer, ytm-slim-owner-renderer, ytm-slim-video-action-bar-renderer',
  'ytm-comments-entry-point-header-renderer, ytm-item-section-renderer, ytm-related-chip-cloud-renderer, ytm-shelf-renderer',
  'ytm-chip-cloud-renderer, ytm-autonav-toggle-button-container, ytm-promoted-sparkles-web-renderer, ytm-compact-promoted-item-renderer',
].join(', ')

// `filter`, and the colour scheme below, prevent the phone's dark mode from inverting the video
const style = `
  html, body { background: #000 !important; overflow: hidden !important }
  html, body, ${player} { filter: none !important }
  ${hiddenElements} { display: none !important }`

/**
 * Hides everything on the watch page except for the video. Rejects the consent dialog, which may open late and several times, during the
 * first 15 seconds. If it has no button "Reject all", for example in another language, the guest decides.
 */
export const watchPageScript = `(function () {
  var scheme = document.createElement('meta')
  scheme.name = 'color-scheme'
  scheme.content = 'light only'
  var style = document.createElement('style')
  style.textContent = ${JSON.stringify(style)}
  document.head.append(scheme, style)
  var checks = 0
  var timer = setInterval(function () {
    var buttons = Array.from(document.querySelectorAll('button'))
    var refusal = buttons.find(function (button) {
      return /^reject all/i.test(button.getAttribute('aria-label') || button.textContent.trim())
    })
    if (refusal) refusal.click()
    window.scrollTo(0, 0)
    checks += 1
    if (checks === 31) clearInterval(timer)
  }, 500)
})()
true;`
