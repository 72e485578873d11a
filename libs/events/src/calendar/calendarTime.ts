/** "20260704T193000Z" */
export const formatUtc = (time: Date): string => `${time.toISOString().slice(0, 19).replace(/[-:]/g, '')}Z`

/** "20260704", in UTC. */
export const formatUtcDate = (time: Date): string => formatUtc(time).slice(0, 8)
