// The event screens in one chunk, which browsers load after the home screen.

export { EventDetailScreen } from './EventDetailScreen'
export { EventListScreen } from './EventListScreen'
