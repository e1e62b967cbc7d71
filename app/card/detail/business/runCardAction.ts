import type { CardPage } from '../CardPage'
import { jumpToMiniProgram } from '../cardDetailHelpers'
import type { CardAction } from './cardMenuTitles'
import { openColleagues } from './enterpriseEntries'
import { makeCurrent } from './WorkCardData'

/** The actions that need the state of the card's screen. */
interface Ways {
  share: () => void
  showGoods: () => void
  takePaperCard: () => void
  enterGroup: () => void
}

/** Runs the action of a business card's button. In a preview the buttons do nothing. */
export const runCardAction = (page: CardPage, ways: Ways, action: CardAction, options?: object): unknown => {
  if (page.params.isPreLook) return
  const { card, controller } = page
  // Another card may have been opened above this one meanwhile.
  makeCurrent(card)
  switch (action) {
    case '直播间':
      return page.openLive()
    case '分享名片':
      return ways.share()
    case '联系电话':
      return page.contact()
    case '收藏名片':
      return page.toggleFollow()
    case '名片交换':
      return page.openExchange()
    case '跳小程序':
      return jumpToMiniProgram(card)
    case '我的团队':
      return controller.navRoutes('MineTeam')
    case '智控地图':
      return controller.navRoutes('PointsDetail', options)
    case '名片编辑':
      return controller.navRoutes('EditClerk')
    case '每日海报':
      return controller.navRoutes('DailyPosterList')
  }
  if (controller.notApproved()) return
  switch (action) {
    case '旗下精英':
    case '企业同事':
      return openColleagues(card)
    case '名片商城':
      return ways.showGoods()
    case '拍名片':
      return ways.takePaperCard()
    case '企业群聊':
      return ways.enterGroup()
  }
}
