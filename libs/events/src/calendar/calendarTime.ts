/** "20260704T193000Z" */
export const utcForm = (time: Date): string => `${time.toISOString().slice(0, 19).replace(/[-:]/g, '')}Z`

/** "20260704", in UTC. */
export const utcDateForm = (time: Date): string => utcForm(time).slice(0, 8)
