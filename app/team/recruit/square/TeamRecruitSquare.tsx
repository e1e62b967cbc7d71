import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { catalogueCalls } from '../../../core/calls/catalogue'
import { service } from '../../../core/service'
import { toast } from '../../../core/toast'
import { Pager } from '../../../large_list/Pager'
import { PagerList } from '../../../large_list/PagerList'
import { buttonFooter } from '../../../large_list/PagingFooter'
import { begin, type Paging } from '../../../large_list/paging'
import { BaseScreen } from '../../../shell/BaseScreen'
import { EMPTY_LIST, sliceAt } from '../../lists'
import { advertApi } from '../api'
import type { StaffingAd } from '../calls'
import { RecruitAdTile } from './RecruitAdTile'
import { SquareHeader } from './SquareHeader'

interface State {
  paging: Paging<StaffingAd>
  categories: { code: string; name: string }[]
  selected: number
  direction: 'asc' | 'desc'
  /** The advert whose action shows. */
  openId: string | null
}

const { taskTagList } = service(catalogueCalls)

const TAGS = { rootCode: 'staffingMerchant' }
const BY_SALES = 'count_desc'

/** The adverts of all enterprises that look for partners. */
export default class TeamRecruitSquare extends BaseScreen<object, State> {
  state: State = { paging: begin(), categories: [], selected: 0, direction: 'desc', openId: null }
  private typed = ''
  /** What the present list was asked with. The service spells the key of a reload `orderby`. */
  private asked = { filter: '', sortKey: 'orderBy' }
  private pager = new Pager<StaffingAd>(
    (page, isFirst) => this.loadPage(page, isFirst),
    paging => this.setState({ paging }),
  )

  componentDidMount() {
    this.listen('search', this.reload)
    this.listen('merchantNewReLoad', () => this.start('orderby', true))
    this.listen('merchantNewDel', id =>
      this.pager.setItems(this.pager.paging.items.filter(one => one.id !== id)),
    )
    this.reload()
    this.loadCategories()
  }

  private start(sortKey: 'orderBy' | 'orderby', clear: boolean) {
    this.asked = { filter: this.typed, sortKey }
    return this.pager.refresh(clear)
  }

  private reload = () => this.start('orderBy', false)

  /** Rows of the former query must not stay when the new one fails. */
  private requery = () => this.start('orderBy', true)

  private async loadPage(page: number, isFirst: boolean) {
    const { categories, selected, direction } = this.state
    const { filter, sortKey } = this.asked
    const slice = sliceAt(page)
    const answer = await advertApi.biz_merchant_staffing_page_list({
      ...slice,
      filter,
      orderByType: direction,
      ...(selected > 0 && { tagCode: categories[selected].code }),
      ...(isFirst ? { [sortKey]: BY_SALES } : { orderBy: direction === 'desc' ? BY_SALES : '' }),
    })
    if (answer.success) return { rows: answer.data ?? [], last: answer.data?.length !== slice.limit }
    toast(answer.message)
    return null
  }

  private async loadCategories() {
    const answer = await this.latest(taskTagList(TAGS))
    if (!answer) return
    if (!answer.success) return toast('获取分类列表失败！')
    const industries = (answer.data.subs ?? []).filter(({ code }) => code !== 'official')
    this.setState({ categories: [{ code: 'all', name: '全部' }, ...industries] })
  }

  private select = (selected: number) => {
    if (selected >= 0) this.setState({ selected }, this.requery)
  }

  private pickCategory = () =>
    this.openView('MerChantBankTagListSelect', {
      tagParams: TAGS,
      onPress: (picked: { code: string }) =>
        this.select(this.state.categories.findIndex(one => one.code === picked.code)),
    })

  private type = (text: string) => {
    const isCleared = this.typed && !text
    this.typed = text
    if (isCleared) this.requery()
  }

  private renderTile = (advert: StaffingAd) => {
    const isOpen = advert.id === this.state.openId
    return (
      <RecruitAdTile
        advert={advert}
        isOpen={isOpen}
        onToggle={() => this.setState({ openId: isOpen ? null : advert.id })}
      />
    )
  }

  render() {
    const { paging, openId, ...filters } = this.state
    const header = (
      <SquareHeader
        {...filters}
        onType={this.type}
        onSearch={this.requery}
        onBanner={() => this.openView('TeamRecruitSquareExample', { go_back_key: this.props.route?.key })}
        onSelect={this.select}
        onAllCategories={this.pickCategory}
        onSort={() =>
          this.setState({ direction: filters.direction === 'desc' ? 'asc' : 'desc' }, this.requery)
        }
      />
    )
    return (
      <Page title="事业合伙人招聘广场" back={this.getBackView()} scroll={false}>
        <PagerList
          pager={this.pager}
          paging={paging}
          header={header}
          columns={2}
          sides={w1(8)}
          extraData={openId}
          emptyText={EMPTY_LIST}
          footerTexts={buttonFooter('点击加载更多')}
          onRefresh={this.reload}
          renderItem={this.renderTile}
        />
      </Page>
    )
  }
}
