import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { EmptyView } from '../../component/states/EmptyView'
import { FilterTagGrid } from '../../component/tabs/FilterTagChip'
import { colors } from '../../component/theme'
import { useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { openView } from '../../core/routing/open'
import { wholePages } from '../../core/wholeList'
import { LongList } from '../../large_list/LongList'
import type { HelpQuestion, HelpRole, HelpType } from './calls'
import { HelpTypeCard } from './HelpTypeCard'
import { helpPage } from './helpCenterApi'

function HelpTypeTabs(props: { types: HelpType[]; pCode: string | null; onPress: (type: HelpType) => void }) {
  const tags = props.types.map(one => ({ ...one, isYesShow: one.code === props.pCode }))
  return (
    <View style={styles.tabs}>
      <FilterTagGrid tags={tags} onPress={props.onPress} />
    </View>
  )
}

/** All types of questions of a role: the first level as tabs, the second as cards. */
export default function HelpCenterHome({ role = 0 }: { role?: HelpRole }) {
  const { latest } = useScreen()
  const [firstTypeList, setFirstTypeList] = useState<HelpType[]>([])
  /** The code of the selected tab. */
  const [pCode, setPCode] = useState<string | null>(null)
  const [secondList, setSecondList] = useState<HelpType[]>([])
  /** The first questions of each type, by the type's code. */
  const [previews, setPreviews] = useState<Record<string, HelpQuestion[] | undefined>>({})
  const [status, setStatus] = useState<'loading' | 'content' | 'error'>('loading')
  /** The types whose preview has been asked for. */
  const asked = useRef(new Set<string>())

  const select = async ({ code }: HelpType) => {
    setPCode(code)
    setStatus('loading')
    const answer = await latest(
      wholePages(index => helpPage('secondType', { index, limit: 300, role, pCode: code })),
    )
    if (!answer) return
    setSecondList(answer.success ? answer.data : [])
    setStatus(answer.success ? 'content' : 'error')
  }

  const load = async () => {
    setStatus('loading')
    const answer = await latest(
      wholePages(index => helpPage('firstType', { index, limit: 20, role, pCode: null })),
    )
    if (!answer) return
    if (!answer.success) return setStatus('error')
    const types = answer.data
    asked.current.clear()
    setFirstTypeList(types)
    setSecondList([])
    setPreviews({})
    setStatus('content')
    if (types.length) select(types[0])
  }
  useMount(load)

  /** Asks for what has failed: the types under the selected tab, or all. */
  const retry = () => {
    const tab = firstTypeList.find(({ code }) => code === pCode)
    return tab ? select(tab) : load()
  }

  const askPreview = async (code: string) => {
    if (asked.current.has(code)) return
    asked.current.add(code)
    const answer = await helpPage('data', { limit: 3, role: null, pCode: code })
    if (!answer.success) return void asked.current.delete(code)
    const preview = answer.data?.list.slice(0, 3) ?? []
    setPreviews(now => ({ ...now, [code]: preview }))
  }

  const openType = ({ id, typeName, code }: HelpType) =>
    openView('JoinDetailList', { item: id, role, title: typeName, code })

  return (
    <Page
      title="问题总汇"
      back
      header={
        firstTypeList.length > 0 && <HelpTypeTabs types={firstTypeList} pCode={pCode} onPress={select} />
      }
      status={status}
      onRetry={retry}
      scroll={false}
    >
      <LongList
        items={secondList}
        extraData={previews}
        renderItem={one => (
          <HelpTypeCard data={one} preview={previews[one.code]} askPreview={askPreview} onPress={openType} />
        )}
        empty={status === 'content' ? <EmptyView /> : undefined}
        refreshing={false}
        onRefresh={load}
      />
    </Page>
  )
}

const styles = StyleSheet.create({ tabs: { padding: w1(12), backgroundColor: colors.surface } })
