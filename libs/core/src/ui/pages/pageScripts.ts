// Texts that run inside web pages, also in old web views: plain script, no module. Each ends in a value, which iPhones ask for.

/** Puts the app's positions in the place of the page's own geolocation. Failures are the W3C interface's "position unavailable". */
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

/** Lets the page hear how much of its edges the phone covers. */
export const SAFE_AREA_INSETS_OVERRIDE_SCRIPT = `(function () {
  if (window.__ZuSafeAreaInsetsOverrideInstalled) return;
  window.__ZuSafeAreaInsetsOverrideInstalled = true;
  window.__zuSafeAreaInsets = null;
  window.__ZuSetSafeAreaInsets = function (top, right, bottom, left) {
    window.__zuSafeAreaInsets = { top: top, right: right, bottom: bottom, left: left };
    window.dispatchEvent(new CustomEvent('zusafeareainsetschange', { detail: window.__zuSafeAreaInsets }));
  };
})();true;`

/** The script does nothing on other sites. `site` is an origin. */
export const onSite = (site: string, script: string) => `if (location.origin === ${JSON.stringify(site)}) { ${script} };true;`

const call = (name: string, ...values: (number | null)[]) => `window.${name}(${JSON.stringify(values).slice(1, -1)});true;`

/** `accuracy` in metres. */
export type PagePosition = { latitude: number; longitude: number; accuracy?: number | null } | 'UNAVAILABLE'

export const tellPosition = (position: PagePosition) =>
  position === 'UNAVAILABLE'
    ? call('__ZuSetGeolocationUnavailable')
    : call('__ZuUpdateGeolocation', position.latitude, position.longitude, position.accuracy ?? null)

/** In points. */
export type PageInsets = { top: number; right: number; bottom: number; left: number }

export const tellSafeAreaInsets = ({ top, right, bottom, left }: PageInsets) => call('__ZuSetSafeAreaInsets', top, right, bottom, left)
