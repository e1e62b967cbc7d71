import { randomUUID } from 'node:crypto'
import { mediaCalls, PICTURE_ALLOWED } from '../../app/core/calls/media'
import { extensionOf } from '../../app/core/utils/mediaAddress'
import { answers } from '../core/answers'
import type { Page } from '../core/page'
import { authenticate } from '../core/sessions'
import { findObject, issueCredentials, keyOf, PLACE, received, storeObject } from './store'

const PICTURE_REFUSED = 2
/** The check refuses pictures whose file had one of these words in its name. */
const MARKED = /违规|refused/

export const mediaEndpoints = answers(mediaCalls, {
  ossSts: (_, { world, origin }) => issueCredentials(world, origin),

  scanImageFlag: ({ url }, { world }) =>
    MARKED.test(findObject(world, keyOf(url))?.name ?? '') ? PICTURE_REFUSED : PICTURE_ALLOWED,

  /** Nothing is converted here; a demo video in an old form has a playable twin. */
  converInfo({ url = '' }, { world }) {
    const twin = url.replace(/\.\w+$/, '.mp4')
    return twin !== url && findObject(world, keyOf(twin)) ? { status: 1, desUri: twin } : { status: 0 }
  },

  convert_vod_info({ url = '' }, { world }) {
    const preview = url.replace(/\.\w+$/, '.gif')
    return findObject(world, keyOf(preview)) ? { gifUri: preview } : {}
  },
})

/** Takes a file through the services instead of the storage. */
export const uploadPage: Page = {
  path: '/brightloom/remote/upload',
  takesFiles: true,
  handle({ body, request, response, world }) {
    authenticate(world, request, '')
    const object = received(request, body)
    const key = `upload/service/${randomUUID()}${extensionOf(object.name)}`
    storeObject(world, key, object)
    const url = `http://${request.headers.host}${PLACE}${key}`
    response.writeHead(200, { 'content-type': 'application/json' })
    response.end(JSON.stringify({ resultCode: 'success', message: '', data: { url } }))
  },
}
