/**
 * For a web page that wants a film from the camera alone (`capture`) Android's web view opens nothing, nor for a photo
 * before the camera is allowed. Without that attribute it offers album and camera. This script takes it away, also from
 * an input that a page clicks without showing it.
 */
export const anySource = `(function () {
  var click = HTMLElement.prototype.click
  var free = function (input) { if (input.type === 'file') input.removeAttribute('capture') }
  document.addEventListener('click', function (event) { free(event.target) }, true)
  HTMLInputElement.prototype.click = function () {
    free(this)
    click.call(this)
  }
})();`
