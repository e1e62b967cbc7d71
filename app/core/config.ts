/**
 * Settings fixed at build. Expo puts the `EXPO_PUBLIC_…` variables of the build's environment in place;
 * without them the client talks to the local platform.
 */
import { address } from './native/address'

export const SERVER_NAME = process.env.EXPO_PUBLIC_SERVER_NAME ?? 'test'
export const HOST = process.env.EXPO_PUBLIC_HOST ?? address.origin
/** Context path of all services. */
export const PROJECT = '/brightloom'
export const SERVICES = HOST + PROJECT
export const PUSH_ENDPOINT = process.env.EXPO_PUBLIC_PUSH ?? address.push

export const SHOPPING = 'SHOPPING'
export const BUSINESS = 'BUSINESS'

/** Base address of stored objects whose address is only a path. */
export const OBJECTS = process.env.EXPO_PUBLIC_OBJECTS ?? `${HOST}/objects`
/**
 * What follows the region in the object storage's endpoints, for example `.storage.example.com`. Without
 * it uploads go to the address that comes with the credentials, as on the local platform.
 */
export const STORAGE_DOMAIN = process.env.EXPO_PUBLIC_STORAGE_DOMAIN ?? ''

/** Host of the platform's web pages: agreements, articles, pay pages. */
export const PAGES = process.env.EXPO_PUBLIC_PAGES ?? address.pages

/** The map's web service, the key for it, and the pictures of the map. */
export const MAP_SERVICE = process.env.EXPO_PUBLIC_MAP_SERVICE ?? HOST
export const MAP_KEY = process.env.EXPO_PUBLIC_MAP_KEY ?? 'LOCAL-LOCAL-LOCAL-LOCAL-LOCAL-LOCAL'
export const MAP_TILES = process.env.EXPO_PUBLIC_MAP_TILES ?? `${HOST}/map/{z}/{x}/{y}.svg`
