import { emit } from '../events'
import * as avatars from '../fileDownload/avatars'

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
  const changed = avatars.compareMap(await kind.server(key), local)
  await kind.download(changed, Object.keys(changed).length, announce)
}
