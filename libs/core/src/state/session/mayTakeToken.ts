const here = /^(localhost|127\.0\.0\.1|.+\.localhost)$/

/** A page may be told who the guest is, unless others could read it on the way. On this machine there is no way. */
export function mayTakeToken(address: string): boolean {
  if (!URL.canParse(address)) return false
  const { protocol, hostname } = new URL(address)
  return protocol === 'https:' || (protocol === 'http:' && here.test(hostname))
}
