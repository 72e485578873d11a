import { type EventListRoutes, eventListScreens } from './eventScreens'
import { type HoursRoutes, hoursScreens } from './hoursScreens'
import type { StackHeaderColours } from './useStackHeaderColours'
import { type WeatherRoutes, weatherScreens } from './weatherScreens'
import { type WebcamRoutes, webcamScreens } from './webcamScreens'

export type HomeDetailRoutes = HoursRoutes & WeatherRoutes & WebcamRoutes & EventListRoutes

/** The screens that home cards open both in a venue's Home tab and at the brand level. */
export const homeDetailScreens = (colours: StackHeaderColours, { showEventListBackButton = false } = {}) => (
  <>
    {hoursScreens(colours)}
    {weatherScreens}
    {webcamScreens}
    {eventListScreens(colours, showEventListBackButton)}
  </>
)
