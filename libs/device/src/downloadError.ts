/** Callers use the `status` to distinguish a missing file from a temporary failure. */
export const downloadError = (status?: number): Error => Object.assign(new Error(`The download failed with status ${status}`), { status })
