import { get, givesOrNull, params, REMOTE_URL } from '../call'

export const FILE_TYPE = { video: '1', picture: '2', document: '3', link: '4', place: '5' } as const

/** One entry of an enterprise's file library. */
export interface LibraryFile {
  id: number | string
  /** File name with its extension. */
  title?: string
  /** Address of the stored file or the web page. A place has none. */
  url?: string
  /** Kilobytes. */
  fileSize: number
  modifiedTime: number
  /** One of `FILE_TYPE`; any other opens as a web page. */
  typeId: string | number
  address?: string
  lng?: string | number
  lat?: string | number
}

export type FileKind = 'document' | 'picture' | 'video' | 'audio'

export interface LibraryQuery {
  /** Pages count from 1. */
  index: number
  limit: number
  merchantCode: string
  kind?: FileKind
  /** A part of the title. */
  keyword?: string
}

export const libraryCalls = {
  getFolderAppDir: get(`${REMOTE_URL}/folder/app/dir`, params<LibraryQuery>, givesOrNull<LibraryFile[]>),
}
