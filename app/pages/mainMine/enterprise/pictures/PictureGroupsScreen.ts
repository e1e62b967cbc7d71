import { emit } from '../../../../core/events'
import { d } from '../../../../core/state'
import { toast } from '../../../../core/toast'
import { BaseScreen } from '../../../../shell/BaseScreen'
import type { GroupKind, Lists, PictureGroups } from './PictureGroups'

export interface PictureGroupsState<Kind extends GroupKind> {
  status: 'content' | 'loading'
  lists: Lists<Kind>
}

/** What the editors of the photo wall and of the certificates share: one load, and one save for all kinds. */
export abstract class PictureGroupsScreen<Kind extends GroupKind, More> extends BaseScreen<
  object,
  PictureGroupsState<Kind> & More
> {
  protected abstract groups: PictureGroups<Kind>
  protected isEdited = false

  async componentDidMount() {
    if (!d.user) return
    this.show({ status: 'loading' })
    const lists = await this.groups.load()
    this.show({ status: 'content', lists: lists ?? this.state.lists })
  }

  private show(change: Partial<PictureGroupsState<Kind>>) {
    this.setState(state => ({ ...state, ...change }))
  }

  protected change(kind: Kind, list: string[]): void {
    this.isEdited = true
    this.setState(state => ({ ...state, lists: { ...state.lists, [kind]: list } }))
  }

  protected save = async (): Promise<void> => {
    if (this.state.status === 'loading') return
    this.show({ status: 'loading' })
    const { outcome, message, lists } = await this.groups.save(this.state.lists)
    this.show({ status: 'content', lists })
    if (outcome === 'failed') toast(`保存失败！${message}`)
    if (outcome !== 'saved') return
    emit('MerchantManageEdit')
    toast('保存成功！')
    this.exitView()
  }
}
