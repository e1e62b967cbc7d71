const { withMainApplication } = require('expo/config-plugins')

const ANCHOR = 'super.onCreate()\n'

/**
 * React Native sets no limits of time, so a line that has died in silence (a tunnel, a phone that slept) would be used
 * for ever. Here a ping notices it within 20 seconds, and a line that nobody uses is closed after as many. Requests,
 * pictures, sockets and uploads take this client; `expo-file-system` downloads files with one of its own.
 *
 * On a slow line a ping waits behind all that the phone has already taken of a large body, and an upload that gets on
 * would be ended for it. So large bodies go by HTTP/1.1, which has no pings, and end if they stand still for a minute.
 *
 * It tries the addresses of a server one after another, and Android names those of IPv6 first. Where IPv6 leads
 * nowhere, each new line would wait 10 seconds for each of them, so those of IPv4 come first here.
 */
const CLIENT = `
    com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory {
      val client = com.facebook.react.modules.network.OkHttpClientProvider.createClientBuilder()
        .connectTimeout(10, java.util.concurrent.TimeUnit.SECONDS)
        .pingInterval(10, java.util.concurrent.TimeUnit.SECONDS)
        .connectionPool(okhttp3.ConnectionPool(5, 20, java.util.concurrent.TimeUnit.SECONDS))
        .dns(object : okhttp3.Dns {
          override fun lookup(hostname: String): List<java.net.InetAddress> =
            okhttp3.Dns.SYSTEM.lookup(hostname).sortedBy { it is java.net.Inet6Address }
        })
        .build()
      val uploads = client.newBuilder()
        .protocols(listOf(okhttp3.Protocol.HTTP_1_1))
        .writeTimeout(60, java.util.concurrent.TimeUnit.SECONDS)
        .readTimeout(60, java.util.concurrent.TimeUnit.SECONDS)
        .build()
      client.newBuilder()
        .addInterceptor { chain ->
          val request = chain.request()
          val isLarge = (request.body?.contentLength() ?: 0) > 65_536
          if (isLarge) uploads.newCall(request).execute() else chain.proceed(request)
        }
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
