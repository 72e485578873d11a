/**
 * Runs in the web map: presses "Walk there" in the pop-up of the place that the map opens with. The map attaches its own handling a
 * moment after the pop-up is there, so the press waits half a second and is repeated until the pop-up has closed. The place's panel has
 * such a button too, and earlier.
 */
export const START_WALKING_DIRECTIONS_SCRIPT = `(function () {
  var candidate = null;
  var since = 0;
  var timer = setInterval(function () {
    var control = document.querySelector('.leaflet-popup .directions-media');
    if (control !== candidate) {
      candidate = control;
      since = Date.now();
    } else if (control && Date.now() - since >= 500) control.click();
  }, 100);
  setTimeout(function () { clearInterval(timer); }, 15000);
})();true;`
