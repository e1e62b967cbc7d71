const { withMainApplication } = require('expo/config-plugins')

const ANCHOR = 'super.onCreate()\n'

/**
 * React Native sets no limits of time, so a line that has died in silence (a tunnel, a phone that slept) would be used
 * for ever. Here a ping notices it within 20 seconds, and a line that nobody uses is closed after as many. Requests,
 * pictures and sockets take this client; uploads and downloads of files have limits of their own.
 *
 * It tries the addresses of a server one after another, and Android names those of IPv6 first. Where IPv6 leads
 * nowhere, each new line would wait 10 seconds for each of them, so those of IPv4 come first here.
 */
const CLIENT = `
    com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory {
      com.facebook.react.modules.network.OkHttpClientProvider.createClientBuilder()
        .connectTimeout(10, java.util.concurrent.TimeUnit.SECONDS)
        .pingInterval(10, java.util.concurrent.TimeUnit.SECONDS)
        .connectionPool(okhttp3.ConnectionPool(5, 20, java.util.concurrent.TimeUnit.SECONDS))
        .dns(object : okhttp3.Dns {
          override fun lookup(hostname: String): List<java.net.InetAddress> =
            okhttp3.Dns.SYSTEM.lookup(hostname).sortedBy { it is java.net.Inet6Address }
        })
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
