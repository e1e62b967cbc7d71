/**
 * The last data of a fixed list of screens, so that they can show it while they reload. Lists are
 * mirrored in memory in pages of 20; a screen reads the first page without parsing a whole list.
 */
import { storage } from './storage'

const STORAGE_EXIST = [
  '工作台',
  '自己的企业名片',
  '名片详情',
  '名片对应的企业',
  '列表列数',
  '列表的排序',
  '名片菜单名称',
  '名片头部高度',
  '名片动态列表头部高度',
  '名片动态菜单',
  '名片对应的默认模版',
  '通讯录类别',
  '通讯目录通过类别获取',
  '智控地图',
] as const

export type CacheKey = (typeof STORAGE_EXIST)[number]

interface Result<T = unknown> {
  status: 0 | 1
  data: T
  message: string
}

interface Query {
  key: CacheKey
  pageIndex?: number
  callBackType?: 'array' | 'obj'
  /** Reads only what was stored under this id. */
  id?: string | number
}

const PAGE = 20
const mirror = new Map<string, unknown>()

const refusal: Result<null> = { status: 0, data: null, message: '数据异常' }

/** The stored value; undefined when there is none, or it cannot be read. */
const read = async (key: string): Promise<unknown> => {
  const text = await storage.get(key)
  try {
    return text === null ? undefined : JSON.parse(text)
  } catch {
    return undefined
  }
}

const forget = (key: string) => {
  for (const entry of mirror.keys()) {
    if (entry === key || (/^\d+$/.test(entry.slice(key.length)) && entry.startsWith(key)))
      mirror.delete(entry)
  }
}

const pageOf = (value: unknown, page: number): unknown[] =>
  Array.isArray(value) ? value.slice(page * PAGE, (page + 1) * PAGE) : []

const mirrorKey = async (key: string) => {
  const value = await read(key)
  forget(key)
  // A logout removes the keys: the next user must not find their values in the mirror.
  if (value === undefined || value === null) return
  if (!Array.isArray(value)) return mirror.set(key, value)
  for (let page = 0; page * PAGE < value.length; page++) mirror.set(key + page, pageOf(value, page))
}

/** Fills the mirror from the store. */
export const loadPagedCache = async (): Promise<void> => {
  await Promise.all(STORAGE_EXIST.map(mirrorKey))
}

const isListed = (key: string) => (STORAGE_EXIST as readonly string[]).includes(key)

export const pagedCache = {
  async get({ key, pageIndex = 0, callBackType = 'array', id = '' }: Query): Promise<any> {
    if (!isListed(key)) throw refusal
    const hasId = id !== ''
    const own = hasId ? await read(key + id) : null
    if (own === undefined) throw refusal
    if (callBackType === 'obj') return (hasId ? own : mirror.get(key)) || null
    const page = hasId ? pageOf(own, pageIndex) : (mirror.get(key + pageIndex) as unknown[] | undefined)
    if (!page?.length && pageIndex === 0) throw refusal
    return page ?? []
  },

  /** A key that is not listed answers nothing and stores nothing. */
  set(key: CacheKey, value: unknown, suffix: string | number = ''): Promise<Result> | undefined {
    if (!isListed(key)) return
    const written = new Promise<Result>((done, fail) => {
      storage.setItem(key + suffix, JSON.stringify(value ?? null), failed => {
        if (failed) return fail(refusal)
        // The mirror holds nothing of what is stored under an id.
        if (suffix === '') loadPagedCache()
        done({ status: 1, data: value, message: '数据存储成功' })
      })
    })
    // Most callers go on without it, and an error that nobody catches counts as a crash.
    written.catch(() => null)
    return written
  },
}
