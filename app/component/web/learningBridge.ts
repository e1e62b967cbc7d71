/**
 * The platform's pages look for a client behind `window.postMessage` and test how the function reads. It
 * is replaced by one that forwards every call to the client.
 */
export const learningBridge = `(function () {
  var client = window.ReactNativeWebView
  var postMessage = function (text) { return client.postMessage(text) }
  postMessage.toString = function () { return 'function postMessage() { [native code] }' }
  window.postMessage = postMessage
})()`
