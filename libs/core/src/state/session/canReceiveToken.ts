const thisMachine = /^(localhost|127\.0\.0\.1|.+\.localhost)$/

/** Whether a page may receive the guest's token: only over HTTPS, or on this machine. */
export function canReceiveToken(url: string): boolean {
  if (!URL.canParse(url)) return false
  const { protocol, hostname } = new URL(url)
  return protocol === 'https:' || (protocol === 'http:' && thisMachine.test(hostname))
}
