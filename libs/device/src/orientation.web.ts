/** A browser turns with its phone. */
export async function allowTurning(_allowed: boolean): Promise<void> {}
