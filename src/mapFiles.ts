/** The web map and each venue's tiles. `npm run map` builds them. */
export const mapFiles = {
  'maps-webroot.zip': require('../assets/map/maps-webroot.zip'),
  'maps-webroot.etag.txt': require('../assets/map/maps-webroot.etag.txt'),
  'map_ZANO_CR.pmtiles': require('../assets/map/map_ZANO_CR.pmtiles'),
  'map_ZANO_CR_SD.pmtiles': require('../assets/map/map_ZANO_CR_SD.pmtiles'),
  'map_ZANO_MV.pmtiles': require('../assets/map/map_ZANO_MV.pmtiles'),
  'map_ZANO_MV_WL.pmtiles': require('../assets/map/map_ZANO_MV_WL.pmtiles'),
  'map_ZANO_AQ.pmtiles': require('../assets/map/map_ZANO_AQ.pmtiles'),
  'map_ZANO_OB.pmtiles': require('../assets/map/map_ZANO_OB.pmtiles'),
  'map_ZANO_KRB.pmtiles': require('../assets/map/map_ZANO_KRB.pmtiles'),
}
