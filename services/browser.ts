/** A browser without a window, with cookies of its own. It follows redirects from page to page, and stops at the address of an app. */
export function browser() {
  const cookies = new Map<string, string>()
  return async function open(url: string, form?: Record<string, string>): Promise<{ url: string; text: string }> {
    const response = await fetch(url, {
      method: form ? 'POST' : 'GET',
      body: form && new URLSearchParams(form),
      headers: { Accept: 'text/html', Cookie: [...cookies].map((pair) => pair.join('=')).join('; ') },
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
