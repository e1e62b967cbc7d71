import type { Answer } from '../../../../core/call'
import { GROUP_SIZES, type PictureGroup } from '../../../../core/calls/pictureGroups'
import { Edits } from '../../../../core/utils/edits'

export type GroupKind = PictureGroup['type']
export type Lists<Kind extends GroupKind> = Record<Kind, string[]>

export interface GroupService<Kind extends GroupKind> {
  /** In the order in which they are saved. */
  kinds: Kind[]
  list: () => Promise<Answer<PictureGroup<Kind>[] | null>>
  add: (kind: Kind, fileUrls: string) => Promise<Answer<unknown>>
  edit: (id: string, kind: Kind, fileUrls: string) => Promise<Answer<unknown>>
}

export interface SaveResult<Kind extends GroupKind> {
  /** `nothing`: no kind needed a call. */
  outcome: 'saved' | 'nothing' | 'failed'
  message?: string
  /** What the editor shows from now on. */
  lists: Lists<Kind>
}

/** The pictures of each kind. Of several groups of a kind the last one counts. */
export const listsOf = <Kind extends GroupKind>(
  kinds: Kind[],
  groups: PictureGroup<Kind>[] | null,
): Lists<Kind> =>
  Object.fromEntries(
    kinds.map(kind => [kind, groups?.findLast(({ type }) => type === kind)?.fileUrls ?? []]),
  ) as Lists<Kind>

/** Loads and saves an editor's picture groups. It never adds a second group of a kind, which would hide the first. */
export class PictureGroups<Kind extends GroupKind> {
  /** The stored groups. They are asked for again before each save. */
  private groups: PictureGroup<Kind>[] = []
  /** Null until the editor has been given the stored pictures: what it lacks from then on was deleted on purpose. */
  private edits: Edits<Lists<Kind>> | null = null

  constructor(private api: GroupService<Kind>) {}

  /** The stored pictures; null after a failure. */
  async load(): Promise<Lists<Kind> | null> {
    const answer = await this.api.list()
    if (!answer.success) return null
    this.groups = answer.data ?? []
    const lists = listsOf(this.api.kinds, this.groups)
    const sizes = Object.fromEntries(this.api.kinds.map(kind => [kind, Number.POSITIVE_INFINITY]))
    this.edits ??= new Edits(lists, [], sizes as Record<Kind, number>)
    return lists
  }

  /** What was not edited stays as it is now, also where somebody else has changed it meanwhile. */
  async save(edited: Lists<Kind>): Promise<SaveResult<Kind>> {
    const { edits } = this
    const stored = await this.load()
    if (!stored) return { outcome: 'failed', message: '请稍后再试', lists: edited }
    if (edits) {
      const merged = edits.over(edited, stored)
      const full = this.api.kinds.find(
        kind => merged[kind].length > Math.max(GROUP_SIZES[kind], stored[kind].length),
      )
      // The editor keeps its own lists: if it showed what others have added, `edits` would not see that deleted.
      if (!full) return { ...(await this.write(merged)), lists: edited }
      const message = `别处已添加图片，合计最多${GROUP_SIZES[full]}张`
      return { outcome: 'failed', message, lists: edited }
    }
    const lists = { ...edited }
    let overflow: Kind | undefined
    for (const kind of this.api.kinds) {
      const all = [...stored[kind], ...edited[kind]]
      if (all.length > GROUP_SIZES[kind]) overflow = kind
      lists[kind] = all.slice(0, GROUP_SIZES[kind])
    }
    return overflow
      ? { outcome: 'failed', message: `最多${GROUP_SIZES[overflow]}张`, lists }
      : this.write(lists)
  }

  /** Waits for every answer, so that none can arrive during the next save. */
  private async write(lists: Lists<Kind>): Promise<SaveResult<Kind>> {
    const calls = this.api.kinds.flatMap(kind => {
      const id = this.groups.findLast(({ type }) => type === kind)?.id
      const fileUrls = JSON.stringify(lists[kind])
      if (id) return [this.api.edit(id, kind, fileUrls)]
      return lists[kind].length ? [this.api.add(kind, fileUrls)] : []
    })
    if (!calls.length) return { outcome: 'nothing', lists }
    const failure = (await Promise.all(calls)).find(({ success }) => !success)
    return { outcome: failure ? 'failed' : 'saved', message: failure?.message, lists }
  }
}
