// Scripts that run inside web pages, also in old web views: no modules, no modern syntax. Each ends in a value, because iOS requires one.

/**
 * Replaces the page's geolocation API: the page gets the positions that `positionScript` passes. After 'UNAVAILABLE', the page ignores all
 * later positions until it reloads. Error code 2 is the browsers' code for "position unavailable".
 */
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

/** Lets the page read the safe area insets from `window.__zuSafeAreaInsets`, and dispatches an event on `window` when they change. */
export const SAFE_AREA_INSETS_OVERRIDE_SCRIPT = `(function () {
  if (window.__ZuSafeAreaInsetsOverrideInstalled) return;
  window.__ZuSafeAreaInsetsOverrideInstalled = true;
  window.__zuSafeAreaInsets = null;
  window.__ZuSetSafeAreaInsets = function (top, right, bottom, left) {
    window.__zuSafeAreaInsets = { top: top, right: right, bottom: bottom, left: left };
    window.dispatchEvent(new CustomEvent('zusafeareainsetschange', { detail: window.__zuSafeAreaInsets }));
  };
})();true;`

/** Returns a script that does nothing on pages of other origins. */
export const onlyOnOrigin = (site: string, script: string) => `if (location.origin === ${JSON.stringify(site)}) { ${script} };true;`

/** Returns a script that calls a function on the page's `window`. */
const callScript = (name: string, ...values: (number | null)[]) => `window.${name}(${JSON.stringify(values).slice(1, -1)});true;`

/** The guest's geographic position in degrees, with `accuracy` in metres. */
export type PageGeolocation = { latitude: number; longitude: number; accuracy?: number | null } | 'UNAVAILABLE'

export const positionScript = (position: PageGeolocation) =>
  position === 'UNAVAILABLE'
    ? callScript('__ZuSetGeolocationUnavailable')
    : callScript('__ZuUpdateGeolocation', position.latitude, position.longitude, position.accuracy ?? null)

/** In points. */
export type PageInsets = { top: number; right: number; bottom: number; left: number }

export const safeAreaInsetsScript = ({ top, right, bottom, left }: PageInsets) =>
  callScript('__ZuSetSafeAreaInsets', top, right, bottom, left)
