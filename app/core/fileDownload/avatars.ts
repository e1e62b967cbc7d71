import type { Answer } from '../call'
import { groupCalls } from '../calls/groups'
import { wholeStaff } from '../cards/wholeStaff'
import { files } from '../native/files'
import { service } from '../service'
import type { ClerkCard, ImUser } from '../types/card'
import { thumbnailImg } from '../utils/mediaAddress'
import { getAllKeys, getAllValue, saveUrl } from './fileRecords'

/**
 * Copies of the portraits of a chat group's members on the phone. A portrait has a key, which is also the
 * name of its file; the record of a key tells from where the file came.
 */
export type Portraits = Record<string, string>
type Done = ((count?: number) => void) | null | undefined
type Mapped<Member> = (portraits: Portraits, count: number, members?: Member[]) => void

interface Kind {
  /** Separates the group from the member in a key. */
  joint: string
  folder: string
}

const enterprise: Kind = { joint: '_:_', folder: 'head' }
const partners: Kind = { joint: '_::_', folder: 'groupmember' }
const kinds = { enterprise, partners }
const BATCH = 10

const { HuanXinImGroupMembersList } = service(groupCalls)

/** Only the latest caller is told when a download of portraits has ended. */
let current: Done = null
export const unRegheadMembersDownloadAllFile = (): void => {
  current = null
}

const ending = (address: string) => /\.\w{1,4}$/.exec(address)?.[0] ?? ''

interface Person {
  userId: string
  headimg?: string
}

const keyOf = ({ joint }: Kind, group: string, { userId, headimg = '' }: Person) =>
  group + joint + userId + ending(headimg)

const mapOf = <Member extends Person>(
  answer: Answer<Member[]>,
  key: (member: Member) => string,
  callback?: Mapped<Member>,
) => {
  if (!answer.success) {
    callback?.({}, -1)
    return {}
  }
  const members = answer.data ?? []
  const portraits = Object.fromEntries(
    members.map(member => [key(member), member.headimg ? thumbnailImg(member.headimg, 100) : '']),
  )
  callback?.(portraits, members.length, members)
  return portraits
}

export const getServerImgMap = async (
  merchantCode: string,
  callback?: Mapped<ClerkCard>,
): Promise<Portraits> =>
  mapOf(await wholeStaff(merchantCode), member => keyOf(enterprise, member.merchantCode, member), callback)

export const getGroupMembersMap = async (groupId: string, callback?: Mapped<ImUser>): Promise<Portraits> =>
  mapOf(await HuanXinImGroupMembersList(groupId), member => keyOf(partners, groupId, member), callback)

/** Addresses of the portraits on the phone, as far as this run of the client has read or written them. */
const origins: Portraits = {}

const localMap = async ({ joint }: Kind, callback: (portraits: Portraits) => void) => {
  const keys = await getAllKeys()
  await getAllValue(
    keys.filter(key => key.includes(joint)),
    portraits => {
      Object.assign(origins, portraits)
      callback(portraits)
    },
  )
}

/** Reads which portraits are on the phone; until then `portraitOf` takes them from the network. */
export const loadPortraits = async (): Promise<void> => {
  await Promise.all(Object.values(kinds).map(kind => localMap(kind, () => {})))
}

export const getLocalImgMap = (callback: (portraits: Portraits) => void): Promise<void> =>
  localMap(enterprise, callback)
export const getLocalGroupMembersImgMap = (callback: (portraits: Portraits) => void): Promise<void> =>
  localMap(partners, callback)

/** What the server has and the phone has not, or has from elsewhere. */
export const compareMap = (
  server: Portraits,
  local: Portraits,
  callback?: (changed: Portraits, count: number) => void,
): Portraits => {
  const changed = Object.entries(server).filter(([key, address]) => address && address !== local[key])
  const portraits = Object.fromEntries(changed)
  callback?.(portraits, changed.length)
  return portraits
}

const download = async ({ folder }: Kind, key: string, address: string) => {
  const { status } = await files.download(address, folder, key)
  if (status !== 200) throw status
  await saveUrl(key, address)
  origins[key] = address
}

export const headDownloadFile = (address: string, key: string): Promise<void> =>
  download(enterprise, key, address)

/** Downloads portraits, `batch` at a time. Answers how many downloads succeeded. */
const downloadAll = async (kind: Kind, portraits: Portraits, batch: number) => {
  const wanted = Object.entries(portraits).filter(([, address]) => address)
  let count = 0
  for (let from = 0; from < wanted.length; from += batch) {
    const ended = await Promise.allSettled(
      wanted.slice(from, from + batch).map(([key, address]) => download(kind, key, address)),
    )
    count += ended.filter(({ status }) => status === 'fulfilled').length
  }
  return count
}

/** Downloads portraits of an enterprise's staff, ten at a time. */
export const downloadImgFiles = async (portraits: Portraits, count: number, done?: Done): Promise<void> => {
  if (count <= 0) return
  current = done
  await downloadAll(enterprise, portraits, BATCH)
  current?.()
}

export const downMembersloadImgFiles = async (
  portraits: Portraits,
  count: number,
  done?: Done,
): Promise<void> => {
  if (count <= 0) return
  current = done
  current?.(await downloadAll(partners, portraits, Number.POSITIVE_INFINITY))
}

/** Whether the portraits of a group were never downloaded. The mark of a download is a record under the group's own id. */
export const isFirstgetHeadImg = async (group: string, callback: (first: boolean) => void): Promise<void> => {
  const { [group]: mark } = await getAllValue([group])
  callback(!mark)
}

/** Downloads the portraits of an enterprise's staff for the first time. */
export const headDownloadAllFile = async (merchantCode: string, done?: Done): Promise<void> => {
  current = done
  if (!merchantCode) return current?.(-1)
  const marked = await saveUrl(merchantCode, merchantCode).then(
    () => true,
    () => false,
  )
  if (!marked) return
  const portraits = await getServerImgMap(merchantCode)
  if (!Object.keys(portraits).length) return current?.(0)
  await downloadAll(enterprise, portraits, BATCH)
  current?.()
}

/** Downloads the portraits of a partner group for the first time. A group without members counts as never downloaded. */
export const headMembersDownloadAllFile = async (groupId: string, done?: Done): Promise<void> => {
  current = done
  if (!groupId) return current?.(-1)
  const portraits = await getGroupMembersMap(groupId)
  if (!Object.keys(portraits).length) return current?.(0)
  await saveUrl(groupId, groupId)
  await downloadAll(partners, portraits, Number.POSITIVE_INFINITY)
  current?.()
}

/**
 * A member's portrait: its file when it is on the phone, else the small copy on the network. A member who has
 * chosen another card for the group has a portrait of its own there, and not the one that was downloaded.
 */
export const portraitOf = (kind: keyof typeof kinds, group: string, member: Person): string => {
  const key = keyOf(kinds[kind], group, member)
  const address = thumbnailImg(member.headimg, 100)
  return (origins[key] === address && files.find(kinds[kind].folder, key)) || address
}
