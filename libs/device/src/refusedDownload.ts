/** The status tells a file that is not there from one that cannot be had now. */
export const refusedDownload = (status?: number): Error => Object.assign(new Error(`The download was answered with ${status}`), { status })
