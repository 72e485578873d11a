/** Browsers always rotate with the phone. */
export async function allowRotation(_allowed: boolean): Promise<void> {}
