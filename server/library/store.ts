import { FILE_TYPE, type LibraryFile } from '../../app/core/calls/library'
import { DAY } from '../../app/core/utils/dates'
import { between } from '../core/random'
import { words } from '../core/table'
import { token } from '../core/token'
import { piece, type World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { goodsPhoto, shopPhoto } from '../pictures/address'
import { findObject, PLACE, type StoredObject, storeObject } from '../storage/store'
import { fileTable } from './table'
import { VIEWER } from './viewer'

export interface StoredFile extends LibraryFile {
  merchantCode: string
  title: string
  fileStatus: number
}

/** The state of files that the viewers of a live room may read. The others are for staff. */
export const PUBLIC = 1

/** The client has no player for sounds; it opens a file of an unknown type as a web page. */
const SOUND = '6'

type Row = (typeof fileTable)[number]

/** Players and the document viewer bring no session, so an address is a permission: nobody can guess one. */
const keep = (world: World, title: string, object: Omit<StoredObject, 'name'>) => {
  const key = `library/${token()}.${title.split('.').at(-1)}`
  storeObject(world, key, { ...object, name: title })
  return PLACE + key
}

const contentOf = (world: World, { merchantCode, type, title, content }: Row) => {
  switch (type) {
    case 'document': {
      const body = Buffer.from(content.replaceAll(' / ', '\n'))
      const url = keep(world, title, { type: 'text/plain; charset=utf-8', body })
      return { typeId: FILE_TYPE.document, url }
    }
    case 'picture':
      return { typeId: FILE_TYPE.picture, url: goodsPhoto(words(content)) }
    case 'video':
      return { typeId: FILE_TYPE.video, url: keep(world, title, findObject(world, `demo/${content}`)!) }
    case 'sound':
      return {
        typeId: SOUND,
        url: `${VIEWER}?furl=${keep(world, title, findObject(world, `demo/${content}`)!)}`,
      }
    case 'panorama':
      return { typeId: FILE_TYPE.place, url: shopPhoto(words(content)) }
    case 'place': {
      const { addr, lng, lat } = findEnterprise(world, merchantCode)
      return { typeId: FILE_TYPE.place, address: addr, lng, lat }
    }
    default:
      return { typeId: FILE_TYPE.link, url: content }
  }
}

/** The files of all enterprises, newest first. */
export const libraryFiles = piece(world =>
  fileTable.map(
    (row, place): StoredFile => ({
      id: place + 1,
      merchantCode: row.merchantCode,
      title: row.title,
      fileStatus: row.readers === 'public' ? PUBLIC : 0,
      fileSize: between(12, row.type === 'video' ? 60_000 : 2400, row.title),
      modifiedTime: world.now() - (place + 1) * 2 * DAY,
      ...contentOf(world, row),
    }),
  ),
)

/** `pages` is the address under which the caller reaches the platform's web pages. */
export const showFile = (file: StoredFile, pages: string): StoredFile => ({
  ...file,
  url: file.url?.replace(/^(?=\/(pages|viewer)\b)/, pages),
})
