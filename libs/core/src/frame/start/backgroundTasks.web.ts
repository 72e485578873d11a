/** A page does nothing while it is closed, so it need not load the tasks either. */
export function defineBackgroundTasks() {}
