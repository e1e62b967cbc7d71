import type { ComponentProps } from 'react'
import type { Answer } from '../../core/call'
import { toast } from '../../core/toast'
import { Pager } from '../../large_list/Pager'
import { PagerList } from '../../large_list/PagerList'
import { begin, type Paging } from '../../large_list/paging'
import { GatedScreen } from '../../shell/GatedScreen'
import { CountPill } from '../parts'
import { promoterApi } from '../promoterApi'
import type { CityOption, PromotedMerchant, TagOption } from '../types'
import { FilterBar } from './FilterBar'
import { FilterPanel } from './FilterPanel'
import { type Filters, type ListQuery, listQuery } from './listQuery'
import { PromoterMerchantItem } from './PromoterMerchantItem'

export const LIMIT = 20

export interface EnterpriseListState {
  paging: Paging<PromotedMerchant>
  filters: Filters
  promoterCityList: CityOption[]
  promoterTagList: TagOption[]
  merchantCount: number
  showConditionView: boolean
}

export const emptyList = (): EnterpriseListState => ({
  paging: begin(),
  filters: {},
  promoterCityList: [],
  promoterTagList: [],
  merchantCount: 0,
  showConditionView: false,
})

type ListProps = Pick<ComponentProps<typeof PagerList>, 'header' | 'onScroll' | 'emptyText'>

/** The enterprises that came through one person, with their filters. Screens arrange the pieces. */
export abstract class EnterpriseListScreen<P extends object = object, S = object> extends GatedScreen<
  P,
  EnterpriseListState & S
> {
  /** Of the first page. Further pages repeat it, whatever the panel has chosen since. */
  private query = listQuery({})
  private pager = new Pager<PromotedMerchant>(
    (page, isFirst) => this.loadPage(page, isFirst),
    paging => this.updateList({ paging }),
  )

  /** Whose enterprises are listed; empty for the signed-in user. */
  protected abstract get personId(): string

  protected start() {
    this.reload()
  }

  protected updateList(change: Partial<EnterpriseListState>, then?: () => void) {
    this.setState(state => ({ ...state, ...change }), then)
  }

  /** Hands on the payload of the newest answer of a topic. Without one the screen stays as it is. */
  protected async take<T>(topic: string, request: Promise<Answer<T | null>>, keep: (data: T) => void) {
    const answer = await this.latest(request, topic)
    if (answer?.success && answer.data !== null) keep(answer.data)
  }

  /** Loads what stands around the list. */
  protected loadHeader() {
    const id = this.personId
    this.take('tags', promoterApi.biz_promoter_relation_user_tag_list(id), promoterTagList =>
      this.updateList({ promoterTagList }),
    )
    this.take('cities', promoterApi.biz_promoter_relation_user_city_list(id), promoterCityList =>
      this.updateList({ promoterCityList }),
    )
    this.take('count', promoterApi.biz_promoter_relation_user_merchant_count(id), merchantCount =>
      this.updateList({ merchantCount }),
    )
  }

  protected reload = () => {
    this.loadHeader()
    return this.pager.refresh()
  }

  protected fetchRows(skip: number, query: ListQuery) {
    return promoterApi.biz_promoter_relation_user_merchant_list(this.personId, skip, LIMIT, ...query)
  }

  private async loadPage(page: number, isFirst: boolean) {
    if (isFirst) this.query = listQuery(this.state.filters)
    const answer = await this.fetchRows((page - 1) * LIMIT, this.query)
    if (!answer.success) {
      toast(answer.message)
      return null
    }
    const rows = answer.data ?? []
    return { rows, last: rows.length < LIMIT }
  }

  private openEnterprise = ({ code }: PromotedMerchant) => this.openView('GuideRealEstate', { code })

  private renderRow = (data: PromotedMerchant) => (
    <PromoterMerchantItem data={data} onPress={this.openEnterprise} />
  )

  protected renderFilterBar() {
    const { filters, showConditionView } = this.state
    return (
      <FilterBar
        filters={filters}
        onPress={() => this.updateList({ showConditionView: !showConditionView })}
      />
    )
  }

  protected renderFilterPanel() {
    const { filters, promoterCityList, promoterTagList } = this.state
    return (
      <FilterPanel
        filters={filters}
        cities={promoterCityList}
        tags={promoterTagList}
        onChange={chosen => this.updateList({ filters: chosen })}
        onDone={() => this.updateList({ showConditionView: false }, () => this.pager.refresh(true))}
      />
    )
  }

  protected renderCount() {
    return <CountPill text={`入驻 ${this.state.merchantCount} 家`} />
  }

  protected renderList(props: ListProps) {
    return (
      <PagerList
        pager={this.pager}
        paging={this.state.paging}
        renderItem={this.renderRow}
        emptyText="没有该条件的结果噢"
        onRefresh={this.reload}
        {...props}
      />
    )
  }
}
