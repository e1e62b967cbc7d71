import { emit } from '../../core/events'
import { Model } from '../../core/hooks/Model'
import type { Screen } from '../../core/hooks/useScreen'
import { openView } from '../../core/routing/open'
import { service } from '../../core/service'
import { eventAttend } from '../../core/share/eventAttend'
import type { GoodsEvent } from '../../core/types/goods'
import { AlertDialog } from '../../core/utils/alerts'
import { fen2yuan } from '../../core/utils/money'
import { productCalls } from '../calls'
import { present, roleIn } from '../productState'
import { shareReward } from './commission'
import { loadShares } from './loadChoice'

const { rewardEvent_attend } = service({ rewardEvent_attend: productCalls.rewardEvent_attend })

interface State {
  isOpen: boolean
  /** The page has its own picture, so that of a share can load too. */
  isPrepared: boolean
}

/** Sharing the goods of a product page, and what that earns. */
export class OfferSharing extends Model<State> {
  /** Whether the share was counted. The panel may report one share twice. */
  private isCounted = false

  constructor(
    private screen: Screen,
    /** The card holder who is credited with an order. */
    private clerk_code?: string,
  ) {
    super({ isOpen: false, isPrepared: false })
  }

  prepare = (): void => {
    if (!this.state.isPrepared) this.set({ isPrepared: true })
  }

  /** Opens the panel. Whoever may earn a commission is told so first. */
  offer = (event: GoodsEvent): void => {
    const reward = shareReward(event, roleIn(present(), event))
    if (!reward) return this.open(event)
    const text = `分享给好友，Ta购买成功后您最多可获得佣金¥${fen2yuan(reward)}`
    AlertDialog('分享佣金', text, () => this.open(event))
  }

  private open({ code }: GoodsEvent) {
    rewardEvent_attend(code)
    this.isCounted = false
    this.set({ isOpen: true })
  }

  close = (): void => this.set({ isOpen: false })

  /**
   * Takes part in the offer, which brings its discount. Whoever has done so before can order, as soon as he
   * is back from a poster that he may be making.
   */
  attend = async (event: GoodsEvent): Promise<void> => {
    if (this.isCounted) return
    this.isCounted = true
    emit('shareCoupons')
    const answer = await eventAttend(event)
    if (answer?.success) loadShares(event)
    else if (answer?.resultCode === 'duplicate_error') {
      const order = { data: event, clerk_code: this.clerk_code }
      this.screen.whenOnTop(() => openView('EventOrderConfirm', order))
    }
  }
}
