const thisMachine = /^(localhost|127\.0\.0\.1|.+\.localhost)$/

/** Whether a page may be given the guest's token. By plain http others could read it on the way, except on this machine. */
export function canReceiveToken(address: string): boolean {
  if (!URL.canParse(address)) return false
  const { protocol, hostname } = new URL(address)
  return protocol === 'https:' || (protocol === 'http:' && thisMachine.test(hostname))
}
