const { withAndroidManifest } = require('expo/config-plugins')

/** Schemes of the apps whose presence the client asks for; Android hides all others. */
const SCHEMES = ['androidamap', 'baidumap', 'qqmap', 'tel']

const view = { action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }] }
const intent = SCHEMES.map(scheme => ({ ...view, data: [{ $: { 'android:scheme': scheme } }] }))

module.exports = config =>
  withAndroidManifest(config, file => {
    const { manifest } = file.modResults
    manifest.queries = [...(manifest.queries ?? []), { intent }]
    return file
  })
