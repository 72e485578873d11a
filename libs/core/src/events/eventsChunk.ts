// They come in one file, behind a park's home.

export { EventDetailScreen } from './EventDetailScreen'
export { EventListScreen } from './EventListScreen'
