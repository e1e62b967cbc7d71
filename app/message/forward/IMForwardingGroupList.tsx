import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { FilterOptionsPopup } from '../../component/chat/FilterOptionsPopup'
import { ArrowRightIcon, UpArrowIcon } from '../../component/icons'
import { w1 } from '../../component/screenScale'
import { SearchField } from '../../component/search/SearchField'
import { EmptyView } from '../../component/states/EmptyView'
import type { PageState } from '../../component/states/multiStateConfig'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { groupCalls } from '../../core/calls/groups'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { ForwardGroup } from '../../core/types/groups'
import type { ImSession } from '../../core/types/im'
import { LongList } from '../../large_list/LongList'
import { type ForwardParams, ForwardPicker, pickerState } from './ForwardPicker'

export interface ForwardGroupParams extends ForwardParams {
  /** The chat from which the message comes. */
  groupData?: ImSession
}

const { huanXinImForwardGroupJoinedgroups } = service(groupCalls)

const FILTERS = ['所有群', '企业群', '代理群', '合伙人群', '总分店群'].map((title, id) => ({ id, title }))
const BRANCHES = 4

/** A group, or the name of the enterprise whose groups follow. */
type Row = ImSession | string

/** By enterprise, in the order in which the enterprises first appear. The platform does not tell a group's type here. */
export const groupRows = (groups: ForwardGroup[]): Row[] => {
  const named = groups.filter(({ mCode, mName }) => mCode && mName)
  return [...new Set(named.map(({ mCode }) => mCode))].flatMap(code => {
    const own = named.filter(({ mCode }) => mCode === code)
    return [
      own[0].mName,
      ...own.map(({ groupId, name, headimg }) => ({ userId: groupId, groupId, name, headimg })),
    ]
  })
}

interface State {
  status: PageState
  rows: Row[]
  keyword: string
  filter: (typeof FILTERS)[number]
  showFilters: boolean
}

export default class IMForwardingGroupList extends ForwardPicker<ForwardGroupParams, State> {
  state = {
    ...pickerState,
    ...({ status: 'init', rows: [], keyword: '', filter: FILTERS[0], showFilters: false } as State),
  }
  protected texts = { none: '请选择至少一个群聊', tooMany: '最多只能选择9个群组' }

  protected get source() {
    return this.params.groupData
  }

  componentDidMount() {
    this.load()
  }

  private load = async () => {
    if (!d.user) return
    const { keyword, filter } = this.state
    const by = filter.id === BRANCHES ? { groupId: this.source?.groupId } : { type: filter.id || undefined }
    this.change({ status: 'loading' })
    const answer = await this.latest(
      huanXinImForwardGroupJoinedgroups({ userId: d.user.id, keyword: keyword.trim() || undefined, ...by }),
    )
    if (!answer) return
    if (!answer.success) toast(answer.message)
    const rows = groupRows((answer.success && answer.data) || [])
    this.setState({
      status: 'content',
      rows,
      targets: rows.filter(row => typeof row !== 'string'),
      selected: [],
    })
  }

  private renderRow = (row: Row) =>
    typeof row === 'string' ? <AppText style={styles.enterprise}>{row}</AppText> : this.renderTarget(row)

  renderContentView() {
    const { status, rows, keyword, filter, showFilters } = this.state
    const hasBranches = d.user?.merchantType === 'mainStore' && this.source?.type === 1
    const Arrow = showFilters ? UpArrowIcon : ArrowRightIcon
    const header = (
      <View style={styles.header}>
        <SearchField
          placeholder="搜索关键字"
          value={keyword}
          onChangeText={text => this.setState({ keyword: text }, text ? undefined : this.load)}
          onSearch={this.load}
          style={styles.fill}
        />
        <Press guard={0} onPress={() => this.change({ showFilters: !showFilters })} style={styles.filter}>
          <AppText style={type.body}>{filter.title}</AppText>
          <Arrow width={w1(10)} height={w1(6)} stroke={colors.muted} />
        </Press>
      </View>
    )
    return this.renderPicker(
      <>
        <LongList
          items={rows}
          drawItem={this.renderRow}
          extraData={this.state}
          empty={status === 'content' ? <EmptyView noticeString="抱歉，没有找到哦～" /> : null}
        />
        {showFilters && (
          <FilterOptionsPopup
            arr={hasBranches ? FILTERS : FILTERS.slice(0, BRANCHES)}
            wrapHeight={350}
            closePop={() => this.change({ showFilters: false })}
            selectedBtn={option => this.setState({ filter: option, showFilters: false }, this.load)}
          />
        )}
      </>,
      { header, status },
    )
  }
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(12),
    paddingHorizontal: w1(16),
    paddingVertical: w1(8),
    backgroundColor: colors.surface,
  },
  filter: { flexDirection: 'row', alignItems: 'center', gap: w1(4), paddingVertical: w1(6) },
  enterprise: { ...type.note, paddingHorizontal: w1(16), paddingVertical: w1(6), color: colors.muted },
})
