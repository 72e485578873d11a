/** Callers use the `status` to distinguish a missing file from a temporary failure. */
export const refusedDownload = (status?: number): Error => Object.assign(new Error(`The download was answered with ${status}`), { status })
