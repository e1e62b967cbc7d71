import { emit } from '../events'
import * as avatars from '../fileDownload/avatars'
import { save } from '../state'
import type { GroupMember } from '../types/groups'
import { memberOf } from './groupMembers'

const announce = () => emit('LocalImageLoadComplete')

const kinds = {
  1: {
    first: avatars.headDownloadAllFile,
    local: avatars.getLocalImgMap,
    server: avatars.getServerImgMap,
    download: avatars.downloadImgFiles,
  },
  3: {
    first: avatars.headMembersDownloadAllFile,
    local: avatars.getLocalGroupMembersImgMap,
    server: avatars.getGroupMembersMap,
    download: avatars.downMembersloadImgFiles,
  },
}

/** Brings the portraits of an enterprise or partner group on the phone up to date, and announces new files. */
export const downloadgruopImage = async (
  groupType: number | undefined,
  groupId: string,
  merchantCode: string,
): Promise<void> => {
  if (groupType !== 1 && groupType !== 3) return
  const kind = kinds[groupType]
  const key = groupType === 1 ? merchantCode : groupId
  if (await new Promise<boolean>(done => avatars.isFirstgetHeadImg(key, done)))
    return kind.first(key, announce)
  const local = await new Promise<avatars.Portraits>(done => kind.local(done))
  let people: GroupMember[] | undefined
  const server = await kind.server(key, (_portraits, _count, list) => {
    people = list
  })
  const changed = avatars.compareMap(server, local)
  const count = Object.keys(changed).length
  // A changed portrait shows that the kept staff is out of date. Partners are loaded anew at every opening.
  if (count && people && groupType === 1) await save(`groupId${groupId}`, people.map(memberOf))
  await kind.download(changed, count, announce)
}
