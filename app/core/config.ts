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
