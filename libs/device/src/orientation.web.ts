/** A browser turns with its phone. */
export async function allowRotation(_allowed: boolean): Promise<void> {}
