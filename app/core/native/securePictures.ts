/**
 * A release loads nothing over plain http, so a picture with such an address stays away from its page. This script then
 * asks for it over https, as browsers do. It runs before the content and once more when that has loaded.
 */
export const securePictures = `(function () {
  var secure = function (picture) {
    if (/^http:/.test(picture.src)) picture.src = picture.src.replace('http:', 'https:')
  }
  document.addEventListener('error', function (event) { if (event.target.tagName === 'IMG') secure(event.target) }, true)
  Array.from(document.images).forEach(function (picture) { if (picture.complete && !picture.naturalWidth) secure(picture) })
})();`
