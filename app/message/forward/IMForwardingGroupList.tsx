/*
 * Lists the groups that the user is in under the names of their enterprises, and forwards a
 * message to the chosen ones. A search or a filter starts `load`, which asks the server, turns the
 * answer into rows with `groupRows`, and gives the `Forwarding` model the same groups without the
 * headings. The rows live in this page, while the ticks and the sending live in the model, so both
 * must be replaced together.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { FilterOptionsPopup } from '../../component/chat/FilterOptionsPopup'
import { ChevronDownIcon, ChevronUpIcon } from '../../component/icons'
import { w1 } from '../../component/screenScale'
import { SearchField } from '../../component/search/SearchField'
import { EmptyView } from '../../component/states/EmptyView'
import type { PageState } from '../../component/states/multiStateConfig'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { groupCalls } from '../../core/calls/groups'
import { ImGroupType } from '../../core/groups/groupRights'
import { useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { ForwardGroup } from '../../core/types/groups'
import type { ImSession } from '../../core/types/im'
import { LongList } from '../../large_list/LongList'
import { Forwarding, type ForwardParams } from './Forwarding'
import { ForwardPage, TargetRow } from './ForwardPage'

export interface ForwardGroupParams extends ForwardParams {
  /** The chat from which the message comes. */
  groupData?: ImSession
}

const { huanXinImForwardGroupJoinedgroups } = service(groupCalls)

/**
 * The id is the position in the list, and `load` sends it as the group type. Inserting or
 * reordering titles therefore changes what is requested.
 */
const FILTERS = ['所有群', '企业群', '代理群', '合伙人群', '总分店群'].map((title, id) => ({ id, title }))
/**
 * Position of the last filter, '总分店群'. It also serves as the length of the list without that
 * filter, so the entry must stay last.
 */
const BRANCHES = 4

type Filter = (typeof FILTERS)[number]

/** A group, or the name of the enterprise whose groups follow. */
type Row = ImSession | string

/** Groups the list by enterprise, in the order in which the enterprises first appear. The groups have no type here. */
export const groupRows = (groups: ForwardGroup[]): Row[] => {
  // Groups without an enterprise code or name appear nowhere, because they would have no heading.
  const named = groups.filter(({ mCode, mName }) => mCode && mName)
  // A Set keeps the order of insertion. Groups A1, B1, A2 become the heading of A, A1, A2, the
  // heading of B, B1.
  return [...new Set(named.map(({ mCode }) => mCode))].flatMap(code => {
    const own = named.filter(({ mCode }) => mCode === code)
    // `own` has at least one group, as each code comes from `named`. If the names under one code
    // differ, the first one becomes the heading. The group id also serves as `userId`, by which
    // the model ticks and sends.
    return [
      own[0].mName,
      ...own.map(({ groupId, name, headimg }) => ({ userId: groupId, groupId, name, headimg })),
    ]
  })
}

/** Forwards a message to groups that the user is in. */
export default function IMForwardingGroupList({ groupData: source, ...message }: ForwardGroupParams) {
  const screen = useScreen()
  // The initial function runs once, so the model and its ticks outlast each render.
  const [forwarding] = useState(
    () =>
      new Forwarding(screen, {
        ...message,
        source,
        texts: { none: '请选择至少一个群聊', tooMany: '最多只能选择9个群组' },
      }),
  )
  const [status, setStatus] = useState<PageState>('init')
  const [rows, setRows] = useState<Row[]>([])
  const [keyword, setKeyword] = useState('')
  const [filter, setFilter] = useState(FILTERS[0])
  const [isFilterOpen, setFilterOpen] = useState(false)

  // Takes the text and the filter as arguments, because a caller that has just set the state still
  // sees the old values in its closure.
  const load = async (text: string, { id }: Filter) => {
    if (!d.user) return
    setStatus('loading')
    // Filter 0 leaves `type` undefined and so asks for all groups, filter 2 sends `type: 2`, and
    // filter 4 sends the id of the source group instead of a type. A keyword of nothing but spaces
    // is left out.
    const answer = await screen.latest(
      huanXinImForwardGroupJoinedgroups({
        userId: d.user.id,
        keyword: text.trim() || undefined,
        ...(id === BRANCHES ? { groupId: source?.groupId } : { type: id || undefined }),
      }),
      'groups',
    )
    // Without an answer the rows, the ticks and the status stay as they are.
    if (!answer) return
    if (!answer.success) toast(answer.message)
    const found = groupRows((answer.success && answer.data) || [])
    setStatus(answer.success ? 'content' : 'error')
    setRows(found)
    // Headings are no targets. The ticks are cleared, so a choice does not carry over from one
    // search or filter to the next.
    forwarding.set({ targets: found.filter(row => typeof row !== 'string'), selected: [] })
  }
  useMount(() => load(keyword, filter))

  const write = (text: string) => {
    setKeyword(text)
    // Typing alone does not search; that waits for `onSearch`. Emptying the field reloads at once,
    // which brings back the unsearched list.
    if (!text) load(text, filter)
  }

  const choose = (option: Filter) => {
    setFilter(option)
    setFilterOpen(false)
    // Uses the text now in the field, even if it has not been searched for yet.
    load(keyword, option)
  }

  const renderRow = (row: Row) =>
    typeof row === 'string' ? (
      <AppText style={styles.enterprise}>{row}</AppText>
    ) : (
      <TargetRow forwarding={forwarding} session={row} />
    )

  // Only a main store that forwards from an enterprise group gets the fifth filter, whose request
  // needs the id of that group.
  const hasBranches = d.user?.merchantType === 'mainStore' && source?.type === ImGroupType.enterprise
  const Arrow = isFilterOpen ? ChevronUpIcon : ChevronDownIcon
  return (
    <ForwardPage
      forwarding={forwarding}
      status={status}
      onRetry={() => load(keyword, filter)}
      header={
        <View style={styles.header}>
          <SearchField
            placeholder="搜索关键字"
            value={keyword}
            onChangeText={write}
            onSearch={text => load(text, filter)}
            style={styles.fill}
          />
          <Press
            guard={0}
            aria-expanded={isFilterOpen}
            onPress={() => setFilterOpen(!isFilterOpen)}
            style={styles.filter}
          >
            <AppText style={type.body}>{filter.title}</AppText>
            <Arrow width={w1(10)} height={w1(6)} stroke={colors.muted} />
          </Press>
        </View>
      }
    >
      <LongList
        items={rows}
        renderItem={renderRow}
        empty={status === 'content' ? <EmptyView noticeString="抱歉，没有找到哦～" /> : null}
      />
      {isFilterOpen && (
        <FilterOptionsPopup
          options={hasBranches ? FILTERS : FILTERS.slice(0, BRANCHES)}
          maxHeight={350}
          onClose={() => setFilterOpen(false)}
          onChoose={choose}
        />
      )}
    </ForwardPage>
  )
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
