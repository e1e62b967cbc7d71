import { Component } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { SharePanel } from '../../component/shareModule/SharePanel'
import { MultiStateView } from '../../component/states/MultiStateView'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import type { Favourite, FavouriteType } from '../../core/calls/favourites'
import { goodsCalls } from '../../core/calls/goods'
import { ask } from '../../core/dialog'
import { listen } from '../../core/events'
import { collectApi } from '../../core/favourites'
import { touchRouterWechat } from '../../core/routing/wechatRoute'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { Pager } from '../../large_list/Pager'
import { PagerList } from '../../large_list/PagerList'
import { RULED_FOOTER } from '../../large_list/PagingFooter'
import { begin, type Loaded, type Paging } from '../../large_list/paging'
import { FAVORITE_ROW, FavoriteItemFrame, type RowOperation } from './FavoriteItemFrame'
import { openingOf, overDueByInfoStatus, shareInputsOf } from './favoriteUtils'
import { NO_ROWS } from './MerchantList'

const { eventFastPage } = service(goodsCalls)

export type FavoriteTab = 'all' | FavouriteType

interface Props {
  currentTab?: FavoriteTab
  /** Nothing is loaded before `getListByWork`. */
  isNoInit?: boolean
}

interface State {
  paging: Paging<Favourite>
  /** The code of the row whose overlay is open. */
  masked: string | null
  /** The codes of the selected rows; null outside batch mode. */
  selection: string[] | null
  /** Rows that are hidden while the platform deletes them. */
  deleting: string[] | null
  shared: Favourite | null
  /** Only an enterprise with goods has a poster. */
  hasPoster: boolean
}

const PAGE = 15
const CHANNELS = ['微信', '朋友圈', '链接']
const FOOTER = { ...RULED_FOOTER, end: '———— 已经到底了 ————' }
const heightOf = () => FAVORITE_ROW

/** The user's favourites: opens, shares and deletes them, one by one or in a batch. */
export class FavoriteList extends Component<Props, State> {
  state: State = {
    paging: begin(),
    masked: null,
    selection: null,
    deleting: null,
    shared: null,
    hasPoster: false,
  }
  private keyword = ''
  private deletion?: Promise<void>
  private stops: (() => void)[] = []
  private pager: Pager<Favourite> = new Pager(
    (_, isFirst) => this.loadPage(isFirst),
    paging => this.setState({ paging }),
  )

  componentDidMount() {
    const refresh = () => this.pager.refresh()
    this.stops = [listen('cancelFocus', refresh), listen('cancelCollection', refresh)]
    if (!this.props.isNoInit) refresh()
  }

  componentDidUpdate({ currentTab }: Props) {
    if (currentTab !== this.props.currentTab) this.startOver()
  }

  componentWillUnmount() {
    for (const stop of this.stops) stop()
  }

  getListByWork(keyword: string): void {
    this.keyword = keyword
    this.startOver()
  }

  private startOver() {
    this.setState({ masked: null, selection: null })
    this.pager.refresh(true)
  }

  /** A deletion shifts the platform's pages, so the next one follows from the number of rows that are left. */
  private async loadPage(isFirst: boolean): Promise<Loaded<Favourite> | null> {
    await this.deletion
    const { currentTab = 'all' } = this.props
    const query = {
      type: currentTab === 'all' ? undefined : currentTab,
      keyword: this.keyword,
      pageLimit: PAGE,
    }
    const shown = new Set(isFirst ? [] : this.pager.paging.items.map(({ code }) => code))
    for (let pageIndex = Math.floor(shown.size / PAGE) + 1; ; pageIndex++) {
      const answer = await collectApi.getMyCollectList({ ...query, pageIndex })
      if (!answer.success) return null
      const { list, page } = answer.data
      const rows = list.filter(({ code }) => !shown.has(code))
      const last = !list.length || pageIndex >= page
      if (rows.length || last) return { rows, last }
    }
  }

  private operationalHandle = (record: Favourite, operation: RowOperation) => {
    const { code } = record
    const { selection } = this.state
    const isValid = overDueByInfoStatus(record)
    switch (operation) {
      case 'detail':
        this.setState({ masked: null })
        return isValid ? touchRouterWechat(...openingOf(record)) : this.askToDelete([code])
      case 'mask':
        return isValid && !selection && this.setState({ masked: code })
      case 'allCloseMask':
        return this.setState({ masked: null })
      case 'share':
        return this.share(record)
      case 'delete':
        return this.askToDelete([code])
      case 'batchManage':
        return this.setState({ selection: [], masked: null })
      case 'select':
        return this.setState({
          selection: selection?.includes(code)
            ? selection.filter(one => one !== code)
            : [...(selection ?? []), code],
        })
    }
  }

  private async share(shared: Favourite) {
    this.setState({ shared, hasPoster: false })
    if (shared.typeName !== 'company') return
    const answer = await eventFastPage({ storeCode: shared.info?.code, index: 1, limit: 1 })
    if (this.state.shared === shared) this.setState({ hasPoster: answer.success && answer.data.count > 0 })
  }

  private batchDelete = () => {
    const { paging, selection } = this.state
    this.askToDelete(paging.items.map(({ code }) => code).filter(code => selection?.includes(code)))
    this.leaveBatch()
  }

  private leaveBatch = () => this.setState({ selection: null })

  private askToDelete(codes: string[]) {
    const confirm = () => {
      this.deletion = this.delete(codes)
    }
    ask({
      title: '删除收藏',
      description: '谨慎删除，删除后无法恢复',
      buttons: [{ label: '取消' }, { label: '确定', onPress: confirm }],
    })
  }

  private async delete(codes: string[]) {
    this.setState({ deleting: codes, masked: null })
    const { success } = await collectApi.delMyCollect({ codes: JSON.stringify(codes) })
    if (success) this.pager.setItems(this.pager.paging.items.filter(({ code }) => !codes.includes(code)))
    this.setState({ deleting: null })
    if (!this.pager.paging.items.length) this.pager.refresh(true)
  }

  private renderRow = (record: Favourite) => (
    <FavoriteItemFrame
      record={record}
      isShowMask={this.state.masked === record.code}
      isBatch={Boolean(this.state.selection)}
      isSelect={Boolean(this.state.selection?.includes(record.code))}
      operationalHandle={this.operationalHandle}
    />
  )

  private renderList = () => {
    const { paging, deleting } = this.state
    const items = deleting ? paging.items.filter(({ code }) => !deleting.includes(code)) : paging.items
    return (
      <PagerList
        pager={this.pager}
        paging={{ ...paging, items }}
        header={<View style={styles.top} />}
        heightOf={heightOf}
        renderItem={this.renderRow}
        extraData={this.state}
        emptyText={NO_ROWS}
        footerTexts={paging.failed ? { ...FOOTER, more: '点击加载更多' } : FOOTER}
      />
    )
  }

  render() {
    const { selection, deleting, shared, hasPoster } = this.state
    return (
      <View style={styles.fill}>
        <MultiStateView status={deleting ? 'loading' : 'content'} renderContentView={this.renderList} />
        {selection && (
          <View style={styles.batchBar}>
            <Press onPress={this.batchDelete} style={styles.batchButton}>
              <AppText style={styles.delete}>删除</AppText>
            </Press>
            <Press onPress={this.leaveBatch} style={styles.batchButton}>
              <AppText style={type.label}>取消</AppText>
            </Press>
          </View>
        )}
        {shared && (
          <SharePanel
            {...shareInputsOf(shared, d.user)}
            isShow
            bottomArray={hasPoster ? [...CHANNELS, '海报'] : CHANNELS}
            cancle={() => this.setState({ shared: null })}
          />
        )}
      </View>
    )
  }
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  top: { height: w1(16) },
  batchBar: {
    flexDirection: 'row',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
    backgroundColor: colors.surface,
  },
  batchButton: { flex: 1, height: w1(52), alignItems: 'center', justifyContent: 'center' },
  delete: { ...type.label, color: colors.danger },
})
