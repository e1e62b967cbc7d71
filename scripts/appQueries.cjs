const { withAndroidManifest } = require('expo/config-plugins')

/** Schemes of the apps whose presence the client asks for; Android hides all others. */
const SCHEMES = ['androidamap', 'baidumap', 'qqmap']

/** Google's shop: without seeing it, `expo-camera` reads no code in a picture. */
const SHOP = { $: { 'android:name': 'com.android.vending' } }

const view = { action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }] }
/** Without a host Android does not find an app that names its own. */
const intents = SCHEMES.map(scheme => ({
  ...view,
  data: [{ $: { 'android:scheme': scheme, 'android:host': '*' } }],
}))

const isOurs = ({ data }) => SCHEMES.includes(data?.[0].$['android:scheme'])

module.exports = config =>
  withAndroidManifest(config, file => {
    const [queries = {}, ...rest] = file.modResults.manifest.queries ?? []
    // A project that was written before has them already.
    const others = (queries.intent ?? []).filter(intent => !isOurs(intent))
    const packages = (queries.package ?? []).filter(({ $ }) => $['android:name'] !== SHOP.$['android:name'])
    file.modResults.manifest.queries = [
      { ...queries, package: [...packages, SHOP], intent: [...others, ...intents] },
      ...rest,
    ]
    return file
  })
