import type { BaseUrls } from '../baseUrls'
import { infoDetails } from './info'
import { parkOf } from './parks/parkOf'

const circle = (latitude: number, longitude: number, radius: number) => ({
  center: { lat: latitude, lon: longitude, latitude, longitude },
  radius,
  units: 'METERS',
})

const closePage = 'halvo://actions/close'

function parkFieldsOf(venueId: string) {
  const park = parkOf(venueId)
  if (!park) return { timeZone: 'UTC' }
  const { latitude, longitude, radius } = park.circle
  return { name: park.name, timeZone: park.timeZone, location: circle(latitude, longitude, radius) }
}

const tilesOf = (venueId: string, platform: string) =>
  parkOf(venueId) ? [{ id: 'mapExtra', value: [{ tileUrl: `${platform}/web-map/map_${venueId}.pmtiles` }] }] : []

export function venueRecords(baseUrls: BaseUrls) {
  const { platform } = baseUrls
  const pages = `${platform}/pages`

  const addressDetail = (venueAddress: string) => [{ id: 'venueAddress', value: { venueAddress } }]
  const webcams = (theme: string, headerColour: string, poiOrder?: string) => ({
    id: 'ctaWebcams',
    value: {
      webcamUrl: `${pages}/webcams?theme=${theme}&headerbgcolor=${headerColour}`,
      webcamDetailUrl: `${pages}/webcam`,
      escapeUrl: closePage,
      poiOrder,
    },
  })

  const records = [
    {
      id: 'ZANO_CR',
      geofences: [
        { id: 'cr-gate', name: 'Main gate', ...circle(39.204, -103.9, 120) },
        { id: 'cr-square', name: 'Lantern Square', ...circle(39.2, -103.899, 150) },
      ],
      details: [
        ...addressDetail('1 Lantern Road'),
        webcams('cindora', '052C77', 'cr-cam-2,cr-cam-1'),
        { id: 'ctaWeather', value: { weatherUrl: `${pages}/weather`, escapeUrl: closePage } },
        {
          id: 'ctaMountainStatus',
          value: { statusUrl: `${pages}/mountain?venueId=ZANO_CR`, escapeUrl: closePage, statusSort: ['trails', 'lifts', 'activities'] },
        },
        { id: 'kestAppWebMapQueryParams', value: { queryParams: { look: 'day' } } },
      ],
    },
    {
      id: 'ZANO_CR_SD',
      name: 'Shadrel',
      geofences: [{ id: 'sd-gate', name: 'Night gate', ...circle(39.196, -103.9, 120) }],
      details: addressDetail('1 Lantern Road, night gate'),
    },
    {
      id: 'ZANO_MV',
      geofences: [{ id: 'mv-gate', name: 'Bay gate', ...circle(48.603, 15.4, 120) }],
      details: [...addressDetail('12 Balloon Quay'), webcams('marivel', '0055A3')],
    },
    {
      id: 'ZANO_MV_WL',
      name: 'Whimsel',
      geofences: [{ id: 'wl-gate', name: 'Festival gate', ...circle(48.597, 15.4, 120) }],
      details: addressDetail('12 Balloon Quay, festival gate'),
    },
    {
      id: 'ZANO_AQ',
      geofences: [{ id: 'aq-gate', name: 'Harbour gate', ...circle(38.503, -28.3, 100) }],
      details: [...addressDetail('3 Harbour Steps'), webcams('aquenza', '1A49BB')],
    },
    {
      id: 'ZANO_OB',
      geofences: [{ id: 'ob-gate', name: 'Forest gate', ...circle(43.305, 143.2, 120) }],
      details: addressDetail('8 Cedar Lane'),
    },
    {
      id: 'ZANO_KRB',
      geofences: [{ id: 'krb-gate', name: 'River gate', ...circle(23.403, 77, 100) }],
      details: [...addressDetail('5 Boatmen’s Row'), webcams('korrabin', '0A596D')],
    },
    { id: 'ZANO_ZAL', name: 'Zano', geofences: [], details: [] },
  ]
  return records.map((record) => ({
    ...parkFieldsOf(record.id),
    ...record,
    details: [...record.details, ...infoDetails(record.id, baseUrls), ...tilesOf(record.id, platform)],
  }))
}
