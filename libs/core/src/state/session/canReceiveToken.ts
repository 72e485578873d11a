const thisMachine = /^(localhost|127\.0\.0\.1|.+\.localhost)$/

/** Whether a page may receive the guest's token: only over HTTPS, or on this machine. */
export function canReceiveToken(address: string): boolean {
  if (!URL.canParse(address)) return false
  const { protocol, hostname } = new URL(address)
  return protocol === 'https:' || (protocol === 'http:' && thisMachine.test(hostname))
}
