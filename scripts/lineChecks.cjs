const { withMainApplication } = require('expo/config-plugins')

/**
 * React Native lets a request wait for ever on a line that has died in silence (a tunnel, a phone that slept), and
 * never opens another one. With this the phone notices.
 */
const FACTORY = `
    com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory {
      com.facebook.react.modules.network.OkHttpClientProvider.createClientBuilder(this)
        .connectTimeout(10, java.util.concurrent.TimeUnit.SECONDS)
        .pingInterval(10, java.util.concurrent.TimeUnit.SECONDS)
        .connectionPool(okhttp3.ConnectionPool(5, 20, java.util.concurrent.TimeUnit.SECONDS))
        .build()
    }`

module.exports = config =>
  withMainApplication(config, file => {
    const { contents } = file.modResults
    if (!contents.includes('setOkHttpClientFactory'))
      file.modResults.contents = contents.replace('super.onCreate()', `super.onCreate()${FACTORY}`)
    return file
  })
