import { useMemo, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { ChipPanel } from '../../component/tabs/ChipPanel'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import type { Answer } from '../../core/call'
import { fen2yuan } from '../../core/utils/money'
import { PagerList } from '../../large_list/PagerList'
import { NoPage } from '../../large_list/paging'
import { usePager } from '../../large_list/usePager'
import { RecordRow } from './RecordRow'
import { type RecordFacts, type RecordGroup, rowsOf } from './recordRows'

interface Props<T> {
  /** Fetches one page. `filterKey` is missing for all records. */
  load: (
    paging: { index: number; limit: number },
    filterKey?: string,
  ) => Promise<Answer<RecordGroup<T>[] | null>>
  filters: readonly { name: string; key: string }[]
  /** Loads the filters, when the user pulls the list down. */
  onRefresh?: () => void
  factsOf: (record: T) => RecordFacts
  onPress: (record: T) => void
}

const LIMIT = 20

function GroupHeader({ group: { keyName, recharge, expend } }: { group: RecordGroup<unknown> }) {
  return (
    <View style={styles.header}>
      <AppText style={type.strong}>{keyName}</AppText>
      {recharge !== undefined && (
        <AppText
          trim={false}
          style={styles.totals}
        >{`充值 ¥${fen2yuan(recharge)}  消费 ¥${fen2yuan(expend)}`}</AppText>
      )}
    </View>
  )
}

/** A member's records month by month, under a filter. */
export function RecordList<T>({ load, filters, onRefresh, factsOf, onPress }: Props<T>) {
  const [selected, setSelected] = useState(0)
  const filterKey = useRef<string>(undefined)
  const { pager, paging } = usePager<RecordGroup<T>>(async index => {
    const answer = await load({ index, limit: LIMIT }, filterKey.current)
    if (!answer.success) throw new NoPage(answer.message)
    const rows = (answer.data ?? []).map(group => ({ ...group, value: group.value ?? [] }))
    return { rows, last: rows.flatMap(({ value }) => value).length < LIMIT }
  })
  const choose = (index: number) => {
    setSelected(index)
    filterKey.current = filters[index - 1]?.key
    pager.refresh(true)
  }
  const refresh = () => {
    onRefresh?.()
    return pager.refresh()
  }
  const [first] = paging.items
  // The same at every render: after other rows the list asks at once for a page that has failed.
  const items = useMemo(() => rowsOf(paging.items), [paging.items])
  return (
    <ChipPanel names={['全部', ...filters.map(({ name }) => name)]} selected={selected} onSelect={choose}>
      <PagerList
        pager={pager}
        onRefresh={refresh}
        paging={{ ...paging, items }}
        header={first && <GroupHeader group={first} />}
        renderItem={row =>
          'group' in row ? (
            <GroupHeader group={row.group} />
          ) : (
            <RecordRow facts={factsOf(row.record)} onPress={() => onPress(row.record)} />
          )
        }
        emptyText="你的列表空空如也"
      />
    </ChipPanel>
  )
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: w1(44),
    paddingHorizontal: w1(16),
  },
  totals: { ...type.note, color: colors.muted },
})
