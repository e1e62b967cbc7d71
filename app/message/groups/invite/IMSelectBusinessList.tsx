import { toast } from '../../../core/toast'
import type { ClerkCard } from '../../../core/types/card'
import { toggledIn } from '../../../core/utils/lists'
import IMSelectedPartner from './IMSelectedPartner'

/** Chooses several enterprises for a partner group. */
export default class IMSelectBusinessList extends IMSelectedPartner {
  protected choose({ id }: ClerkCard) {
    const { chosen } = this.state
    this.setState({ chosen: toggledIn(chosen, id) })
  }

  protected markOf({ id }: ClerkCard) {
    return this.state.chosen.includes(id) ? 'on' : 'off'
  }

  private confirm = () => {
    const cards = this.state.paging.items.filter(({ id }) => this.state.chosen.includes(id))
    if (cards.length) this.handBack(cards)
    else toast('请选择企业')
  }

  protected renderRight() {
    return this.state.paging.items.length > 0 && this.getPressView('确定', this.confirm)
  }
}
