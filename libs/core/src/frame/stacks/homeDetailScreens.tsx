import { type EventListRoutes, eventListScreens } from './eventScreens'
import { type HoursRoutes, hoursScreens } from './hoursScreens'
import type { StackHeaderColours } from './useStackHeaderColours'
import { type WeatherRoutes, weatherScreens } from './weatherScreens'
import { type WebcamRoutes, webcamScreens } from './webcamScreens'

export type HomeDetailRoutes = HoursRoutes & WeatherRoutes & WebcamRoutes & EventListRoutes

/** The pages behind the home cards. They open in the stack that shows the cards: a venue's, or that of the brand level. */
export const homeDetailScreens = (colours: StackHeaderColours, { showEventListBackButton = false } = {}) => (
  <>
    {hoursScreens(colours)}
    {weatherScreens}
    {webcamScreens}
    {eventListScreens(colours, showEventListBackButton)}
  </>
)
