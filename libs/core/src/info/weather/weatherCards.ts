// They come in one file, for customers that have a mountain.

export { MountainStatusCard } from './MountainStatusCard'
export { WeatherHomeCard } from './WeatherHomeCard'
