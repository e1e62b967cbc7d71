/*
 * Lists and writes an enterprise's picture groups, split into album and certificates. Both halves
 * share `list` and `write` and differ in the kinds they pass in. Writing and the album list work
 * on the signed-in user's own enterprise, while certificates are listed for whatever code is
 * asked. A write to the 'bg' group also updates the background pictures kept on the enterprise
 * itself.
 */
import {
  type AlbumKind,
  type CertificateKind,
  GROUP_SIZES,
  type PictureGroup,
  pictureGroupCalls,
} from '../../app/core/calls/pictureGroups'
import { isVideo } from '../../app/core/utils/mediaAddress'
import { answers } from '../core/answers'
import type { Context } from '../core/context'
import { once } from '../core/once'
import { pageFromZero } from '../core/paging'
import { listIn } from '../core/received'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { requireOwnEnterprise } from '../enterprises/roles'
import { addPictureGroup, allPictureGroups, pictureGroupsOf } from './store'

const ALBUM: AlbumKind[] = ['bg', 'env', 'other']
const CERTIFICATES: CertificateKind[] = ['license', 'award']

/**
 * Groups of other kinds are left out without an error. The public certificate list depends on
 * this, as the store holds all kinds together.
 */
const list = <Kind extends string>(world: World, code: string | undefined, kinds: Kind[]) =>
  pictureGroupsOf(world, code).flatMap(({ id, type, fileUrls }): PictureGroup<Kind>[] =>
    kinds.includes(type as Kind) ? [{ id, type: type as Kind, fileUrls }] : [],
  )

const write =
  (kinds: PictureGroup['type'][], how: 'add' | 'edit') =>
  (sent: { id?: string; type?: string; fileUrls?: string }, { world, user }: Context) => {
    const enterprise = requireOwnEnterprise(world, user)
    // The kind must belong to the endpoint that was called, so the album's calls refuse 'license'.
    const type = kinds.find(kind => kind === sent.type) ?? refuse('图片类型不正确')
    // Blank addresses are dropped before the size is checked. An empty list is accepted and
    // empties the group; only a request that yields no list is refused.
    const fileUrls = listIn(sent.fileUrls)?.filter(Boolean) ?? refuse('请上传图片')
    if (fileUrls.length > GROUP_SIZES[type]) refuse(`最多${GROUP_SIZES[type]}张`)
    // Narrowed to this enterprise and kind, so an edit with the id of another enterprise's group,
    // or of another kind, ends in 'group.unknown'.
    const own = pictureGroupsOf(world, enterprise.code).filter(group => group.type === type)
    if (how === 'add') addPictureGroup(world, { merchantCode: enterprise.code, type, fileUrls })
    else (own.find(({ id }) => id === sent.id) ?? refuse('记录不存在', 'group.unknown')).fileUrls = fileUrls
    if (type === 'bg') {
      // Fetched again after the write, because an added group may now be the last one, and the
      // last one decides. It surely exists, since a 'bg' group has just been added or edited.
      const wall = pictureGroupsOf(world, enterprise.code).findLast(group => group.type === 'bg')!
      // From `a.png`, `b.mp4` and `c.png` the first and third remain. An emptied wall clears both
      // fields below, whereas videos alone clear only `bgUrls`.
      enterprise.bgUrls = wall.fileUrls.filter(address => !isVideo(address))
      // The home page shows the album, which a wall of videos alone leaves as it was.
      if (enterprise.bgUrls.length || !wall.fileUrls.length) enterprise.albumBg = enterprise.bgUrls
    }
    return null
  }

/**
 * Only the adds are wrapped in `once`: a repeated edit just writes the same list again, but a
 * repeated add would make a second group.
 */
export const pictureGroupEndpoints = answers(pictureGroupCalls, {
  bizUserMerchantAlbumList: (_, { world, user }) =>
    list(world, requireOwnEnterprise(world, user).code, ALBUM),
  bizUserMerchantAlbumAdd: once(allPictureGroups, write(ALBUM, 'add')),
  bizUserMerchantAlbumEdit: write(ALBUM, 'edit'),
  // These are public. The filing certificate may be an identity card, and stays with the audit's papers.
  bizUserMerchantCertList: (query, { world }) =>
    pageFromZero(list(world, query.code || query.merchantCode, CERTIFICATES), query).list,
  bizUserMerchantCertAdd: once(allPictureGroups, write(CERTIFICATES, 'add')),
  bizUserMerchantCertEdit: write(CERTIFICATES, 'edit'),
})
