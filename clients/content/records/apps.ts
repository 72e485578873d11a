// The types of members are explained at `Kind` in clients/runtime/records.ts.

const apnsConfig = { badge: 'json', maxBytes: 'number', sound: 'json' } as const

/**
 * Used under three names: for creating, updating and reading an item. `AppConfigItem` is written
 * out separately because it has `snsAppId` in place of `appId` and refers to records without the
 * `Dto` suffix, such as `GcmConfig`.
 */
const appConfigItem = {
  apnsConfig: 'ApnsConfigDto',
  appId: 'id',
  configMap: 'MobileAppPlatformConfigDto{}',
  displayName: 'text',
  gcmConfig: 'GcmConfigDto',
  id: 'id',
  idMask: 'json',
  pushPayloadClassName: 'text',
  venueConfigs: 'VenueConfigDto[]',
  venueIds: 'texts',
} as const

/**
 * One object can serve both `BeaconConfig` and `BeaconConfigDto` because no member refers to
 * another record. Eight of the periods cover each combination of inside or outside a venue,
 * background or foreground, and scanning or the pause between scans. The kind `number` states no
 * unit.
 */
const beaconConfig = {
  beaconRegionExitPeriod: 'number',
  insideVenueBackgroundBetweenScanPeriod: 'number',
  insideVenueBackgroundScanPeriod: 'number',
  insideVenueForegroundBetweenScanPeriod: 'number',
  insideVenueForegroundScanPeriod: 'number',
  maxTimeSinceBeaconDetect: 'number',
  outsideVenueBackgroundBetweenScanPeriod: 'number',
  outsideVenueBackgroundScanPeriod: 'number',
  outsideVenueForegroundBetweenScanPeriod: 'number',
  outsideVenueForegroundScanPeriod: 'number',
  rangeTime: 'number',
  rangingOperations: 'json',
  uuidForVenueEntry: 'text',
} as const

const gcmConfig = { maxBytes: 'number', useMessageStructure: 'flag' } as const

/**
 * Both platform records use this shape twice, for `mapModeLocationUpdates` and for
 * `normalLocationUpdates`, so a member added here appears in both places.
 */
const locationUpdateConfig = {
  desiredAccuracy: 'json',
  distanceFilter: 'number',
  fastestInterval: 'number',
  interval: 'number',
  priority: 'json',
  smallestDisplacement: 'number',
} as const

const trackerConfig = { initialUploadDelay: 'number', minimumBatteryPercentage: 'number', uploadDelay: 'number' } as const

/**
 * Referred to from two levels: by the `venueConfigs` of an item and by the `venue` list of each
 * platform configuration inside that item.
 */
const venueConfig = { geofenceExitRadiusMultiplier: 'number', venueId: 'id' } as const

/**
 * The quoted names are keys of the merged table, so renaming a record means changing each string
 * that mentions it. `AppConfigDto` leads to `AppConfigItemDto`, then through `configMap` to
 * `MobileAppPlatformConfigDto` and on to `BeaconConfigDto`; the records without the suffix form a
 * parallel chain. The two platform records have the same member names but differ in the records
 * that five of them refer to, so they cannot share one object and have to be edited in pairs.
 */
export const apps = {
  ApnsConfig: apnsConfig,
  ApnsConfigDto: apnsConfig,
  AppConfig: {
    createdDate: 'stamp',
    customerId: 'id',
    entityType: 'json',
    id: 'id',
    items: 'AppConfigItem[]',
    lastChanged: 'stamp',
    pkey: 'json',
  },
  AppConfigCreateRequestDto: appConfigItem,
  AppConfigDto: { id: 'id', items: 'AppConfigItemDto[]' },
  AppConfigIdentifierDto: { appId: 'id', displayName: 'text', idMask: 'json' },
  AppConfigItem: {
    apnsConfig: 'ApnsConfig',
    configMap: 'MobileAppPlatformConfig{}',
    displayName: 'text',
    gcmConfig: 'GcmConfig',
    id: 'id',
    idMask: 'json',
    pushPayloadClassName: 'text',
    snsAppId: 'id',
    venueConfigs: 'VenueConfig[]',
    venueIds: 'texts',
  },
  AppConfigItemDto: appConfigItem,
  AppConfigItemUpdateDto: appConfigItem,
  BeaconConfig: beaconConfig,
  BeaconConfigDto: beaconConfig,
  GcmConfig: gcmConfig,
  GcmConfigDto: gcmConfig,
  LocationUpdateConfig: locationUpdateConfig,
  LocationUpdateConfigDto: locationUpdateConfig,
  MobileAppPlatformConfig: {
    beacon: 'BeaconConfig',
    latestVersion: 'json',
    locationUpdateAccuracyThreshold: 'number',
    mapModeLocationUpdates: 'LocationUpdateConfig',
    minimumVersion: 'json',
    normalLocationUpdates: 'LocationUpdateConfig',
    platform: 'text',
    tracker: 'TrackerConfig',
    venue: 'VenueConfig[]',
    venueExitValidExitPeriod: 'number',
  },
  MobileAppPlatformConfigDto: {
    beacon: 'BeaconConfigDto',
    latestVersion: 'json',
    locationUpdateAccuracyThreshold: 'number',
    mapModeLocationUpdates: 'LocationUpdateConfigDto',
    minimumVersion: 'json',
    normalLocationUpdates: 'LocationUpdateConfigDto',
    platform: 'text',
    tracker: 'TrackerConfigDto',
    venue: 'VenueConfigDto[]',
    venueExitValidExitPeriod: 'number',
  },
  TrackerConfig: trackerConfig,
  TrackerConfigDto: trackerConfig,
  VenueConfig: venueConfig,
  VenueConfigDto: venueConfig,
} as const
