import { toast } from '../../../core/toast'
import type { ClerkCard } from '../../../core/types/card'
import { toggledIn } from '../../../core/utils/lists'
import IMSelectedPartner from './IMSelectedPartner'

/** Chooses several enterprises for a partner group. Who has two cards in one chooses it with either. */
export default class IMSelectBusinessList extends IMSelectedPartner {
  protected choose({ merchantCode }: ClerkCard) {
    const { chosen } = this.state
    this.setState({ chosen: toggledIn(chosen, merchantCode) })
  }

  protected markOf({ merchantCode }: ClerkCard) {
    return this.state.chosen.includes(merchantCode) ? 'on' : 'off'
  }

  private confirm = () => {
    const { chosen, paging } = this.state
    const cards = chosen.flatMap(code => paging.items.find(({ merchantCode }) => merchantCode === code) ?? [])
    if (cards.length) this.handBack(cards)
    else toast('请选择企业')
  }

  protected renderRight() {
    return this.state.paging.items.length > 0 && this.getPressView('确定', this.confirm)
  }
}
