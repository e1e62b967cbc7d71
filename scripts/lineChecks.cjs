const { withMainApplication } = require('expo/config-plugins')

const ANCHOR = 'super.onCreate()\n'

/**
 * React Native sets no limits of time, so a line that has died in silence (a tunnel, a phone that slept) would be used
 * for ever. Here a ping notices it within 20 seconds, and a line that nobody uses is closed after as many. Requests,
 * pictures and sockets take this client; uploads and downloads of files have limits of their own.
 */
const CLIENT = `
    com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory {
      com.facebook.react.modules.network.OkHttpClientProvider.createClientBuilder()
        .connectTimeout(10, java.util.concurrent.TimeUnit.SECONDS)
        .pingInterval(10, java.util.concurrent.TimeUnit.SECONDS)
        .connectionPool(okhttp3.ConnectionPool(5, 20, java.util.concurrent.TimeUnit.SECONDS))
        .build()
    }
`

module.exports = config =>
  withMainApplication(config, file => {
    const { contents } = file.modResults
    if (contents.includes(CLIENT)) return file
    if (!contents.includes(ANCHOR)) throw new Error(`MainApplication has no ${ANCHOR}`)
    file.modResults.contents = contents.replace(ANCHOR, ANCHOR + CLIENT)
    return file
  })
