/** A minimal HTTP browser for tests, with its own cookies. Follows redirects, and stops at a link into an app. */
export function browser() {
  const cookies = new Map<string, string>()
  return async function open(url: string, form?: Record<string, string>): Promise<{ url: string; text: string }> {
    const Cookie = [...cookies].map((pair) => pair.join('=')).join('; ')
    const response = await fetch(url, {
      method: form ? 'POST' : 'GET',
      // as text: under Jest, the global URLSearchParams is not the class that `fetch` recognises
      body: form && new URLSearchParams(form).toString(),
      headers: { Accept: 'text/html', Cookie, ...(form && { 'Content-Type': 'application/x-www-form-urlencoded' }) },
      redirect: 'manual',
    })
    for (const cookie of response.headers.getSetCookie()) {
      const [, name = '', value = ''] = /^(.*?)=(.*?)(;|$)/.exec(cookie) ?? []
      cookies.set(name, value)
    }
    const redirect = response.headers.get('Location')
    if (!redirect) return { url, text: await response.text() }
    const target = new URL(redirect, url).href
    return target.startsWith('http') ? open(target) : { url: target, text: '' }
  }
}
