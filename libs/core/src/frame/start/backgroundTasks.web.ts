/** A closed page cannot run background tasks, so browsers do not load them. */
export function defineBackgroundTasks() {}
