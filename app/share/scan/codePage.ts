import jsQR from 'text:jsqr/dist/jsQR.js'

/** A page that looks for a QR code in a picture, given in base64, and tells the client its text. */
export const codePage = (base64: string): string => `<script>
var client = window.ReactNativeWebView
var tell = function (answer) {
  var text = JSON.stringify(answer)
  client ? client.postMessage(text) : parent.postMessage(text, '*')
}
// jsQR throws at some pictures.
var fail = window.onerror = function () { tell({ failed: true }) }
</script><script>${jsQR}</script><script>
var picture = new Image()
picture.onerror = fail
picture.onload = function () {
  var canvas = document.createElement('canvas')
  canvas.width = picture.width
  canvas.height = picture.height
  var pen = canvas.getContext('2d')
  pen.drawImage(picture, 0, 0)
  var pixels = pen.getImageData(0, 0, canvas.width, canvas.height)
  var code = jsQR(pixels.data, canvas.width, canvas.height)
  tell({ text: code ? code.data : '' })
}
picture.src = 'data:image/*;base64,${base64}'
</script>`
