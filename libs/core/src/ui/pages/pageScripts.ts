// Scripts that run inside web pages, also in old web views: no modules, no modern syntax. Each must end in a value, because iOS requires
// one.

/** Replaces the page's geolocation with the app's positions. Errors have the W3C code for "position unavailable". */
export const GEO_LOCATION_OVERRIDE_SCRIPT = `(function () {
  if (window.__ZuGeolocationOverrideInstalled) return;
  window.__ZuGeolocationOverrideInstalled = true;

  var failure = { code: 2, message: 'Position unavailable' };
  var last = null;
  var unavailable = false;
  var waiting = [];
  var watchers = {};
  var watcherCount = 0;

  function later(callback, value) {
    if (typeof callback === 'function') setTimeout(function () { callback(value); }, 0);
  }
  function answer(request) {
    if (unavailable) later(request.error, failure);
    else if (last) later(request.success, last);
    return unavailable || last !== null;
  }
  function answerAll() {
    waiting.splice(0).forEach(answer);
    Object.keys(watchers).forEach(function (id) { answer(watchers[id]); });
  }

  window.__ZuSetGeolocationUnavailable = function () {
    unavailable = true;
    last = null;
    answerAll();
    watchers = {};
  };
  window.__ZuUpdateGeolocation = function (latitude, longitude, accuracy) {
    if (unavailable) return;
    last = {
      coords: {
        latitude: latitude,
        longitude: longitude,
        accuracy: accuracy == null ? 10 : accuracy,
        altitude: null,
        altitudeAccuracy: null,
        heading: null,
        speed: null
      },
      timestamp: Date.now()
    };
    answerAll();
  };

  try {
    if (!navigator.geolocation) navigator.geolocation = {};
    navigator.geolocation.getCurrentPosition = function (success, error) {
      var request = { success: success, error: error };
      if (!answer(request)) waiting.push(request);
    };
    navigator.geolocation.watchPosition = function (success, error) {
      watcherCount += 1;
      watchers[watcherCount] = { success: success, error: error };
      answer(watchers[watcherCount]);
      return watcherCount;
    };
    navigator.geolocation.clearWatch = function (id) { delete watchers[id]; };
  } catch (error) {
    unavailable = true;
  }
})();true;`

/** Allows the app to pass the safe area insets to the page. */
export const SAFE_AREA_INSETS_OVERRIDE_SCRIPT = `(function () {
  if (window.__ZuSafeAreaInsetsOverrideInstalled) return;
  window.__ZuSafeAreaInsetsOverrideInstalled = true;
  window.__zuSafeAreaInsets = null;
  window.__ZuSetSafeAreaInsets = function (top, right, bottom, left) {
    window.__zuSafeAreaInsets = { top: top, right: right, bottom: bottom, left: left };
    window.dispatchEvent(new CustomEvent('zusafeareainsetschange', { detail: window.__zuSafeAreaInsets }));
  };
})();true;`

/** Runs the script only on this site, given as an origin. */
export const runOnlyOnSite = (site: string, script: string) => `if (location.origin === ${JSON.stringify(site)}) { ${script} };true;`

const call = (name: string, ...values: (number | null)[]) => `window.${name}(${JSON.stringify(values).slice(1, -1)});true;`

/** `accuracy` in metres. */
export type PagePosition = { latitude: number; longitude: number; accuracy?: number | null } | 'UNAVAILABLE'

export const positionScript = (position: PagePosition) =>
  position === 'UNAVAILABLE'
    ? call('__ZuSetGeolocationUnavailable')
    : call('__ZuUpdateGeolocation', position.latitude, position.longitude, position.accuracy ?? null)

/** In points. */
export type PageInsets = { top: number; right: number; bottom: number; left: number }

export const safeAreaInsetsScript = ({ top, right, bottom, left }: PageInsets) => call('__ZuSetSafeAreaInsets', top, right, bottom, left)
