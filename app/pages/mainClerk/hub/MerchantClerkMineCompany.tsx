import { createRef } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { EnterpriseGroupChooser } from '../../../card/detail/business/EnterpriseGroupChooser'
import { enterGroup, openColleagues } from '../../../card/detail/business/enterpriseEntries'
import { getTitleOfShare, PENDING, TEMPORARY } from '../../../card/detail/cardFacts'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { SearchField } from '../../../component/search/SearchField'
import { EmptyView } from '../../../component/states/EmptyView'
import { colors } from '../../../component/theme'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { ClerkCard } from '../../../core/types/card'
import { Pager } from '../../../large_list/Pager'
import { PagerList } from '../../../large_list/PagerList'
import type { Paging } from '../../../large_list/paging'
import { BaseScreen } from '../../../shell/BaseScreen'
import { allRowsOf, api, isInForce } from '../api'
import { CardRow } from '../parts/CardRow'
import { common } from '../parts/common'
import { NOT_APPROVED } from '../parts/labels'
import { openOwnDetail } from '../parts/openCard'
import { SearchTitleBar } from '../parts/SearchTitleBar'
import { SideColumn } from '../parts/SideColumn'
import { ActionPair } from './HubSections'
import { searchByEnterprise } from './searchByEnterprise'

interface State {
  paging: Paging<ClerkCard>
  /** Of the last unfiltered answer: the tags and the search come from them. */
  all: readonly ClerkCard[]
  /** The user has no card at all, not even a temporary one. */
  isEmpty: boolean
  tagCode: string | null
  text: string
  isBusy: boolean
}

/** All enterprise cards of the user, by industry, with a search by the enterprise's name. */
export default class MerchantClerkMineCompany extends BaseScreen<object, State> {
  private groups = createRef<EnterpriseGroupChooser>()
  private pager = new Pager<ClerkCard>(
    () => this.loadCards(),
    paging => this.setState({ paging }),
  )

  state: State = {
    paging: this.pager.paging,
    all: [],
    isEmpty: false,
    tagCode: null,
    text: '',
    isBusy: false,
  }

  componentDidMount() {
    this.listen('MerchantClerkEdit', () => this.chooseTag(null))
    this.listen('MerchantClerkDel', () => this.chooseTag(null))
    this.listen('EnterPriseClerkDelete', () => this.chooseTag(null))
    this.pager.refresh()
  }

  private chooseTag = (tagCode: string | null) => this.setState({ tagCode }, () => this.pager.refresh())

  private async loadCards() {
    const { tagCode } = this.state
    const loaded = allRowsOf(await api.getClerkMineListByFilter({ filter: tagCode }), '获取列表失败！')
    if (!loaded) return null
    const rows = loaded.rows.filter(card => card.merchantCode !== TEMPORARY)
    if (!tagCode) this.setState({ all: rows, isEmpty: !loaded.rows.length })
    return { ...loaded, rows }
  }

  private enterGroup = (card: ClerkCard) =>
    enterGroup(card, getTitleOfShare(card), {
      choose: groups => this.groups.current?.openAlert({ showAlert: true, groups }),
      busy: isBusy => this.setState({ isBusy }),
    })

  private renderCard = (card: ClerkCard) => {
    const onceApproved = (run: (card: ClerkCard) => void) => () =>
      card.status === PENDING ? toast(NOT_APPROVED) : run(card)
    const isOwner = isInForce() && d.user?.merchantCode === card.merchantCode
    return (
      <View style={[common.card, styles.card]}>
        <CardRow
          card={card}
          lines={[card.tagName, (card.merchantName && card.company) || card.merchantName]}
          onPress={openOwnDetail}
        />
        <ActionPair
          actions={[
            { label: isOwner ? '旗下精英' : '企业同事', onPress: onceApproved(openColleagues) },
            { label: '企业群', onPress: onceApproved(this.enterGroup) },
          ]}
        />
      </View>
    )
  }

  private renderColumns() {
    const { paging, all, tagCode } = this.state
    const tags = [[null, '全部'] as const, ...new Map(all.map(card => [card.tagCode, card.tagName]))]
    return (
      <View style={common.columns}>
        <SideColumn
          categories={tags.map(([code, name]) => ({
            name,
            note: code === tagCode ? `(${paging.items.length})` : undefined,
          }))}
          selected={tags.findIndex(([code]) => code === tagCode)}
          onSelect={index => this.chooseTag(tags[index][0])}
        />
        <View style={common.fill}>
          <PagerList
            pager={this.pager}
            paging={paging}
            renderItem={this.renderCard}
            renderEmpty={() => null}
          />
        </View>
      </View>
    )
  }

  private renderResults() {
    const results = searchByEnterprise(this.state.all, this.state.text)
    return (
      <ScrollView keyboardShouldPersistTaps="always" style={styles.results}>
        {results.map(card => (
          <CardRow
            key={card.id}
            card={card}
            lines={[card.phone, card.tagName, card.merchantName]}
            onPress={openOwnDetail}
            style={common.card}
          />
        ))}
        {!results.length && (
          <EmptyView picture="card" noticeString="抱歉，未找到相关名片，可尝试修改后重试" />
        )}
      </ScrollView>
    )
  }

  renderContentView() {
    const { text, isEmpty, isBusy } = this.state
    const header = (
      <SearchTitleBar back={this.getBackView()}>
        <SearchField
          value={text}
          placeholder="输入名片所属企业名称"
          onChangeText={typed => this.setState({ text: typed })}
        />
        {this.getPressView('清除', () => this.setState({ text: '' }))}
      </SearchTitleBar>
    )
    return (
      <Page header={header} scroll={false} status={isBusy ? 'loading' : 'content'}>
        {isEmpty ? <EmptyView picture="card" noticeString="您的名片空空如也" /> : this.renderColumns()}
        {text !== '' && this.renderResults()}
        <EnterpriseGroupChooser ref={this.groups} />
      </Page>
    )
  }
}

const styles = StyleSheet.create({
  card: { marginHorizontal: w1(10), paddingBottom: 0 },
  results: { position: 'absolute', inset: 0, backgroundColor: colors.page },
})
