import type { Endpoint } from './answers'
import { mediaEndpoints, uploadPage } from './media'
import { objectPage } from './objects'
import type { Page } from './page'
import { picturePage } from './pictures/page'
import { sessionEndpoints } from './session'

/** Everything that the local platform answers, feature by feature. */
export const endpoints: Endpoint[] = [...sessionEndpoints, ...mediaEndpoints]

/** Addresses beside the services: pictures, stored objects, pages that stand in for other apps. */
export const pages: Page[] = [picturePage, objectPage, uploadPage]
