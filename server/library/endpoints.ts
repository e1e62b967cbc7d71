import { FILE_TYPE, type FileKind, libraryCalls } from '../../app/core/calls/library'
import { roleIn, STRANGER } from '../cards/staff'
import { answers } from '../core/answers'
import { says } from '../core/filters'
import { pageOf } from '../core/paging'
import { entryOf } from '../core/received'
import { refuse } from '../core/refusal'
import { findEnterprise } from '../enterprises/enterprises'
import { libraryFiles, type StoredFile, showFile } from './store'

const KINDS: Record<FileKind, (file: StoredFile) => boolean> = {
  document: ({ typeId }) => typeId === FILE_TYPE.document,
  picture: ({ typeId }) => typeId === FILE_TYPE.picture,
  video: ({ typeId }) => typeId === FILE_TYPE.video,
  audio: ({ title }) => title.endsWith('.mp3'),
}

export const libraryEndpoints = answers(libraryCalls, {
  getFolderAppDir(query, { world, visitor, pages }) {
    const { code, template } = findEnterprise(world, query.merchantCode)
    // The home page of a real-estate enterprise shows its files to everybody.
    if (template?.templateCode !== 'estate' && roleIn(world, code, visitor?.id) === STRANGER)
      refuse('您不是该企业的成员', 'permission.denied')
    const isOfKind = query.kind ? (entryOf(KINDS, query.kind) ?? refuse('文件类型不正确')) : () => true
    const found = libraryFiles(world).filter(
      file => file.merchantCode === code && isOfKind(file) && says(query.keyword, file.title),
    )
    return pageOf(found, query, file => showFile(file, pages)).list
  },
})
