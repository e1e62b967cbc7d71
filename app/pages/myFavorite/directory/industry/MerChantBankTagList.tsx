import { ScrollView, StyleSheet, View } from 'react-native'
import { Page } from '../../../../component/layout/Page'
import { w1 } from '../../../../component/screenScale'
import { SearchField } from '../../../../component/search/SearchField'
import { emptyKind, emptyTypes } from '../../../../component/states/emptyTypes'
import { AppText } from '../../../../component/text/AppText'
import { colors, type } from '../../../../component/theme'
import { d, load } from '../../../../core/state'
import { toast } from '../../../../core/toast'
import type { Tag } from '../../../../core/types/basics'
import { BaseScreen } from '../../../../shell/BaseScreen'
import { MerchantList } from '../../MerchantList'
import { merchantPages } from '../../merchantPages'
import { directoryApi, fetchIndustryTree } from '../directoryApi'
import { DropLayer, SideRow } from '../region/DropLayer'
import { UnfoldButton } from '../region/UnfoldButton'
import type { DirectoryQuery } from './directoryQuery'
import { IndustryGrid } from './IndustryGrid'
import { IndustryStrip } from './IndustryStrip'
import { RegionBar, WidenedNotice } from './RegionBar'

interface State {
  status: 'loading' | 'error' | 'content'
  mains: Tag[]
  query: DirectoryQuery
  /** The query whose list has gone on in a wider region. */
  widened: DirectoryQuery | null
  /** The column of main industries is open. */
  showTags: boolean
  /** No industry has been chosen yet. */
  showMainSelect: boolean
}

const mainOf = (mains: Tag[], code?: string) =>
  mains.find(main => main.code === code || main.subs?.some(sub => sub.code === code))

/** The directory: the enterprises of an industry around the user. */
export default class MerChantBankTagList extends BaseScreen<{ tag?: Pick<Tag, 'code'> }, State> {
  state: State = {
    status: 'loading',
    mains: [],
    query: { search: '', city: d.city, type: 'local', orderBy: 'distance' },
    widened: null,
    showTags: false,
    showMainSelect: !this.params.tag,
  }
  private typed = ''

  componentDidMount() {
    this.loadTree()
  }

  private loadTree = async () => {
    this.setState({ status: 'loading' })
    const known = d.tagMerchantList ?? (await load('tagMerchantList'))
    const mains = known ? (known.subs ?? []) : await fetchIndustryTree()
    if (!mains) {
      toast('获取分类列表失败！')
      return this.setState({ status: 'error' })
    }
    const code = this.params.tag?.code
    const tagCode = mainOf(mains, code) && code
    this.setState({ status: 'content', mains, query: { ...this.state.query, tagCode } })
  }

  private change = (part: Partial<DirectoryQuery> = {}) =>
    this.setState({ query: { ...this.state.query, ...part, search: this.typed } })

  private chooseMain = ({ code }: Tag) => {
    this.setState({ showTags: false, showMainSelect: false })
    this.change({ tagCode: code })
  }

  private type = (text: string) => {
    const isCleared = this.typed && !text
    this.typed = text
    if (isCleared) this.change()
  }

  private pagesOf = (query: DirectoryQuery) => {
    const { tagCode, search, city, orderBy } = query
    const { lng, lat } = d
    const isNearest = orderBy === 'distance'
    const cityId = isNearest ? undefined : (city?.id ?? 1)
    return merchantPages(
      ({ scope, skip, limit, firstTime }) =>
        directoryApi.merchantLatLngSearchList(
          scope,
          tagCode,
          skip,
          limit,
          orderBy,
          cityId,
          lng,
          lat,
          firstTime,
          search,
        ),
      {
        limit: 14,
        scope: query.type,
        widening: isNearest ? 'always' : 'whenEmpty',
        onWiden: () => query === this.state.query && this.setState({ widened: query }),
      },
    )
  }

  private renderSelection = () => (
    <ScrollView style={styles.selection}>
      <AppText style={styles.selectionTitle}>请选择行业分类</AppText>
      <IndustryGrid tags={this.state.mains} onPress={this.chooseMain} />
    </ScrollView>
  )

  private renderList(main?: Tag) {
    const { mains, query, widened, showTags } = this.state
    const { tagCode } = query
    return (
      <>
        {main && (
          <IndustryStrip main={main} tagCode={tagCode!} onSelect={code => this.change({ tagCode: code })} />
        )}
        <RegionBar query={query} onChange={this.change} />
        <MerchantList
          query={query}
          pagesOf={this.pagesOf}
          keptAs={tagCode ? `merchantTagBankList${tagCode}` : undefined}
          rankType={query.type}
          notice={widened === query && query.orderBy !== 'distance' && <WidenedNotice />}
          emptyText={emptyKind(emptyTypes.EMPTY_NOMAL).text}
        />
        {showTags && (
          <DropLayer side onClose={() => this.setState({ showTags: false })}>
            <ScrollView style={styles.column}>
              {mains.map(one => (
                <SideRow
                  key={one.code}
                  name={one.name}
                  selected={one === main}
                  onPress={() => this.chooseMain(one)}
                />
              ))}
            </ScrollView>
          </DropLayer>
        )}
      </>
    )
  }

  renderContentView() {
    const { status, mains, query, showTags, showMainSelect } = this.state
    const main = mainOf(mains, query.tagCode)
    return (
      <Page
        back={this.getBackView()}
        title={
          <View style={styles.bar}>
            {main && (
              <UnfoldButton
                label={main.name}
                isOpen={showTags}
                textStyle={type.title}
                onPress={() => this.setState({ showTags: !showTags })}
              />
            )}
            <SearchField placeholder="搜索企业..." onChangeText={this.type} onSearch={() => this.change()} />
          </View>
        }
        status={status}
        onRetry={this.loadTree}
        scroll={false}
      >
        {status === 'content' && (showMainSelect ? this.renderSelection() : this.renderList(main))}
      </Page>
    )
  }
}

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(10),
    paddingLeft: w1(50),
    paddingRight: w1(16),
  },
  selection: { backgroundColor: colors.surface },
  selectionTitle: { ...type.title, padding: w1(16) },
  column: { width: w1(128), backgroundColor: colors.sunken },
})
