/** A browser without a window, with cookies of its own. It follows redirects from page to page, and stops at the address of an app. */
export function browser() {
  const cookies = new Map<string, string>()
  return async function open(url: string, form?: Record<string, string>): Promise<{ url: string; text: string }> {
    const Cookie = [...cookies].map((pair) => pair.join('=')).join('; ')
    const response = await fetch(url, {
      method: form ? 'POST' : 'GET',
      // as text: where an app runs beside, its form class may not be the one that `fetch` knows
      body: form && new URLSearchParams(form).toString(),
      headers: { Accept: 'text/html', Cookie, ...(form && { 'Content-Type': 'application/x-www-form-urlencoded' }) },
      redirect: 'manual',
    })
    for (const cookie of response.headers.getSetCookie()) {
      const [, name = '', value = ''] = /^(.*?)=(.*?)(;|$)/.exec(cookie) ?? []
      cookies.set(name, value)
    }
    const next = response.headers.get('Location')
    if (!next) return { url, text: await response.text() }
    const target = new URL(next, url).href
    return target.startsWith('http') ? open(target) : { url: target, text: '' }
  }
}
