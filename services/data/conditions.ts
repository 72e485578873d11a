import type { BaseUrls } from '../baseUrls'

/** The latest snow report by the staff. Kept in memory. */
export const snowReport = {
  report:
    'Twelve centimetres of new snow and no wind in the trees. The long run is open down to the lake, the north side follows at eleven. Please keep to the marked way behind the old mill: the stream is awake under the snow.',
  lastUpdate: new Date().toISOString(),
}

const degrees = (celsius: number) => ({ celsius, fahrenheit: Math.round(32 + 1.8 * celsius) })
const depth = (cm: number) => ({ cm, in: Math.round(cm / 2.54) })

/** Weather and lift status of the mountain behind the park, on a winter day. */
export const conditions = ({ platform }: BaseUrls) => ({
  currentConditions: {
    currentTemp: degrees(-4),
    lowTemp: degrees(-7),
    highTemp: degrees(1),
    wind: { direction: 'NE', kph: 18, mph: 11 },
    skies: { description: 'Snow', icon: 'snow', iconPng: `${platform}/media/icons/cloud-snow.png` },
    avgBaseDepthMin: depth(60),
    avgBaseDepthMax: depth(90),
  },
  recentSnowFall: { '24hours': { max: depth(12) }, last5days: { max: depth(46) } },
  oneDayForecast: { snowFall: depth(5) },
  snowReport,
  liftsOpen: 12,
  totalLifts: 14,
  trailsOpen: 31,
  totalTrails: 40,
  activitiesOpen: 5,
  totalActivities: 6,
})
