/**
 * Settings fixed at build. Expo puts the `EXPO_PUBLIC_…` variables of the build's environment in place;
 * without them the client talks to the local platform.
 */
import { expo } from '../../app.json'
import { address } from './native/address'
import { addressOf } from './utils/platformAddress'

/** "test" selects the test endpoints and shows what the stores hide. */
export const SERVER_NAME = process.env.EXPO_PUBLIC_SERVER_NAME ?? 'test'
export const SERVER_NAME_H5 = process.env.EXPO_PUBLIC_SERVER_NAME_H5 ?? SERVER_NAME
/** "test" lets the cashier take a test payment for a real one; a release build refuses it. */
export const PAY_OFF = process.env.EXPO_PUBLIC_PAY_OFF ?? ''
/** Selects the test variants of the check-in's documents. */
export const ISDEBUG = SERVER_NAME === 'test'

/** `EXPO_PUBLIC_HOST` names the platform. Every other address follows from it, unless it has a setting of its own. */
const platform = process.env.EXPO_PUBLIC_HOST ? addressOf(process.env.EXPO_PUBLIC_HOST) : address
export const HOST = platform.origin
/** Context path of all services; also the name of the app's folder on the phone. */
export const PROJECT = '/brightloom'
export const SERVICES = HOST + PROJECT
/** Where a call goes. Its path begins with a full address if its root has one of its own. */
export const addressOfCall = (path: string): string => (path.startsWith('/') ? SERVICES + path : path)

export const DOMAIN =
  process.env.EXPO_PUBLIC_DOMAIN ?? (process.env.EXPO_PUBLIC_HOST ? new URL(HOST).hostname : 'local')
const PRODUCTION_DOMAIN =
  process.env.EXPO_PUBLIC_PRODUCTION_DOMAIN ?? (SERVER_NAME === 'production' ? DOMAIN : null)
export const isProductionDomain = DOMAIN === PRODUCTION_DOMAIN

/** Endpoint of the client's own push line, and of the host application's socket. */
export const PUSH_ENDPOINT = process.env.EXPO_PUBLIC_PUSH ?? platform.push
export const netIp = process.env.EXPO_PUBLIC_NET_IP ?? new URL(HOST).hostname
export const netPort = Number(process.env.EXPO_PUBLIC_NET_PORT ?? 9091)
/** Where the host application's socket connects in a test build. */
export const testNetIp = process.env.EXPO_PUBLIC_TEST_NET_IP ?? netIp
export const testNetPort = Number(process.env.EXPO_PUBLIC_TEST_NET_PORT ?? netPort)

/** Raised in `app.json` for each release. One below that of the published `version.json` offers the update. */
export const VERSION = expo.version
/** Page that offers a newer version; `version.json` below it names that version. */
export const DOWNLOAD = process.env.EXPO_PUBLIC_DOWNLOAD ?? `${HOST}/download`
/** The universal link with which WeChat opens this app. */
export const UNIVERSAL_LINK =
  process.env.EXPO_PUBLIC_UNIVERSAL_LINK ?? `${HOST}/.well-known/apple-app-site-association`

/** Host of the platform's web pages: agreements, articles, pay pages. */
export const PAGES = process.env.EXPO_PUBLIC_HOST_H5 ?? platform.pages
/** Pages of the learning garden lie under another path in the test environment. */
export const LEARNING_PAGES = PAGES + (SERVER_NAME_H5 === 'test' ? '/testprojectonline' : PROJECT)

/** Pages that show to everybody what users share; the codes that people scan lead there too. */
export const SHARE_PAGES = process.env.EXPO_PUBLIC_SHARE_PAGES ?? `${PAGES}/share`

/** The online viewer of office documents, without its scheme, and the account with it. */
export const DOCUMENT_VIEWER =
  process.env.EXPO_PUBLIC_DOCUMENT_VIEWER ?? `${PAGES.replace(/^\w+:\/\//, '')}/viewer`
export const DOCUMENT_VIEWER_ID = process.env.EXPO_PUBLIC_DOCUMENT_VIEWER_ID ?? 'local'

export const SHOPPING = 'SHOPPING'
export const BUSINESS = 'BUSINESS'

/** Kinds of the messages from before the message centre. */
export const USERMESSAGE_TYPE_SYSTEM = 'system'
export const USERMESSAGE_TYPE_USER = 'user'
export const USERMESSAGE_TYPE_BIDDING = 'bidding'

export const platformInfo = {
  /** Kind of client build. */
  client: 'android',
  /** True hides the message that WeChat is not installed. */
  checkWechatInstalled: false,
}

/** Host of the artwork of the check-in. */
export const STATIC_HOST = process.env.EXPO_PUBLIC_STATIC_HOST ?? HOST

/** Base address of stored objects whose address is only a path. */
export const OBJECTS = process.env.EXPO_PUBLIC_OBJECTS ?? `${HOST}/objects`
/**
 * What follows the region in the object storage's endpoints, for example `.storage.example.com`. Without
 * it uploads go to the address that comes with the credentials, as on the local platform.
 */
export const STORAGE_DOMAIN = process.env.EXPO_PUBLIC_STORAGE_DOMAIN ?? ''

/** The map's web service, the key for it, and the pictures of the map. */
export const MAP_SERVICE = process.env.EXPO_PUBLIC_MAP_SERVICE ?? HOST
export const MAP_KEY = process.env.EXPO_PUBLIC_MAP_KEY ?? 'LOCAL-LOCAL-LOCAL-LOCAL-LOCAL-LOCAL'
/** What the map's provider wants to be named as; HTML. */
export const MAP_NOTICE = process.env.EXPO_PUBLIC_MAP_NOTICE ?? ''
export const MAP_TILES = process.env.EXPO_PUBLIC_MAP_TILES ?? `${HOST}/map/{z}/{x}/{y}.svg`

/** What shows in place of a picture that does not load. */
export const DEFAULT_PICTURE = process.env.EXPO_PUBLIC_DEFAULT_PICTURE ?? `${OBJECTS}/defaultNoPic.jpg`
