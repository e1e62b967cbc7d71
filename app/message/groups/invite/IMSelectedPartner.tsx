import type { ReactNode } from 'react'
import { Press } from '../../../component/buttons/Press'
import { Page } from '../../../component/layout/Page'
import { Portrait } from '../../../component/media/Portrait'
import { AppText } from '../../../component/text/AppText'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { ClerkCard } from '../../../core/types/card'
import { Pager } from '../../../large_list/Pager'
import { PagerList } from '../../../large_list/PagerList'
import type { Paging } from '../../../large_list/paging'
import { BaseScreen } from '../../../shell/BaseScreen'
import { groupPayApi } from '../api'
import type { EnterpriseChoiceParams } from '../params'
import { checkboxProps, type Mark, PickMark } from '../picker/PickMark'
import { plainRow } from '../picker/rowStyles'
import { partnerEnterprises } from './partnerEnterprises'

const fetchCards = async (offset: number, limit: number) => {
  const { success, data } = await groupPayApi.getClerkMineListByFilter(offset, limit)
  if (!success) toast('获取不到数据')
  return success ? (data ?? []) : null
}

function EnterpriseChoiceRow({ card, mark, onPress }: { card: ClerkCard; mark?: Mark; onPress: () => void }) {
  return (
    <Press guard={mark ? 0 : 1000} {...checkboxProps(mark)} onPress={onPress} style={plainRow.row}>
      {mark && <PickMark mark={mark} />}
      <Portrait address={card.merchantHeadimg} size={48} />
      <AppText numberOfLines={2} style={plainRow.name}>
        {card.merchantName}
      </AppText>
    </Press>
  )
}

/** Chooses the enterprise whose card holders will form a partner group. */
export default class IMSelectedPartner extends BaseScreen<
  EnterpriseChoiceParams,
  { paging: Paging<ClerkCard>; chosen: string[] }
> {
  private pager: Pager<ClerkCard> = new Pager(partnerEnterprises(fetchCards, d.user?.id), paging =>
    this.setState({ paging }),
  )
  state = { paging: this.pager.paging, chosen: [] as string[] }

  componentDidMount() {
    this.listen('search', () => this.pager.refresh())
    this.pager.refresh()
  }

  protected handBack(cards: ClerkCard[]) {
    if (!this.params.selectDoctorCallBack) return
    this.params.selectDoctorCallBack(cards)
    this.exitView()
  }

  protected choose(card: ClerkCard) {
    this.handBack([card])
  }

  protected markOf(_card: ClerkCard): Mark | undefined {
    return undefined
  }

  protected renderRight(): ReactNode {
    return null
  }

  renderContentView() {
    return (
      <Page title="选择企业" back={this.getBackView()} right={this.renderRight()} scroll={false}>
        <PagerList
          pager={this.pager}
          paging={this.state.paging}
          extraData={this.state.chosen}
          emptyText="无相关企业"
          renderItem={card => (
            <EnterpriseChoiceRow card={card} mark={this.markOf(card)} onPress={() => this.choose(card)} />
          )}
        />
      </Page>
    )
  }
}
