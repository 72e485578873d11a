/**
 * Script for the web map that presses "Walk there" in the pop-up of the focused place. The map attaches its click handler shortly after the
 * pop-up appears, so the script waits half a second and then clicks until the pop-up has closed. It ignores the same button in the place's
 * panel, which appears earlier.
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
