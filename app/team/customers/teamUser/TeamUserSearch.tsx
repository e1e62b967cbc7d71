import Search from 'lucide-react-native/icons/search'
import { type ReactElement, useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { SearchField } from '../../../component/search/SearchField'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import type { Answer, Page as Rows } from '../../../core/call'
import { useMount } from '../../../core/hooks/lifetime'
import { readWords, withWordLast, writeWords } from '../../../core/searchWords'
import { PagerList } from '../../../large_list/PagerList'
import { usePager } from '../../../large_list/usePager'
import { EMPTY_LIST } from '../../lists'
import { look } from '../../look'
import { TEAM_USER_FOOTER } from './TeamUserList'

const HISTORY = 'teamUserSearch'

interface Props<T> {
  /** `page` counts from 1. */
  ask: (searchKey: string, page: number) => Promise<Answer<Rows<T> | null>>
  renderRow: (row: T, reload: () => void) => ReactElement
}

interface HistoryProps {
  words: string[]
  onPick: (word: string) => void
  onClear: () => void
}

function SearchHistory({ words, onPick, onClear }: HistoryProps) {
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={look.page}>
      <View style={look.row}>
        <AppText style={[type.strong, look.fill]}>搜索历史</AppText>
        <Press hitSlop={8} onPress={onClear}>
          <AppText style={look.note}>清空</AppText>
        </Press>
      </View>
      {!words.length && <AppText style={look.note}>暂无搜索历史</AppText>}
      {words.map(word => (
        <Press key={word} hitSlop={5} onPress={() => onPick(word)} style={look.row}>
          <Search size={14} color={colors.hint} />
          <AppText numberOfLines={1} style={[type.body, look.fill]}>
            {word}
          </AppText>
        </Press>
      ))}
    </ScrollView>
  )
}

/** A search that shows its history until the first answer has come, and results from then on. */
export function TeamUserSearch<T>({ ask, renderRow }: Props<T>) {
  const [text, setText] = useState('')
  const [history, setHistory] = useState<string[]>([])
  const [hasAnswer, setHasAnswer] = useState(false)
  const searchKey = useRef('')
  const { pager, paging } = usePager<T>(
    async page => {
      const answer = await ask(searchKey.current, page)
      if (!answer.success) return null
      setHasAnswer(true)
      const rows = answer.data?.list ?? []
      return { rows, last: rows.length !== answer.data?.limit }
    },
    { autoLoad: false },
  )
  useMount(async () => setHistory(await readWords(HISTORY)))

  const load = (key: string) => {
    // The customers whom another text has found go at once: under this one they could be bound by mistake.
    const isOther = key !== searchKey.current
    searchKey.current = key
    return pager.refresh(isOther)
  }

  const search = (key: string) => {
    const words = withWordLast(history, key)
    if (words !== history) writeWords(HISTORY, words)
    setHistory(words)
    setText(key)
    load(key)
  }

  return (
    <Page title="搜索列表" back backgroundColor={colors.surface} scroll={false}>
      <View style={styles.field}>
        <SearchField
          autoFocus
          placeholder="手机号/名称/企业名称"
          backgroundColor={colors.sunken}
          value={text}
          onChangeText={setText}
          onSearch={search}
        />
      </View>
      {hasAnswer ? (
        <PagerList
          pager={pager}
          paging={paging}
          emptyText={EMPTY_LIST}
          footerTexts={TEAM_USER_FOOTER}
          onRefresh={() => load(text)}
          renderItem={row => renderRow(row, () => pager.renew())}
        />
      ) : (
        <SearchHistory
          words={history}
          onPick={search}
          onClear={() => writeWords(HISTORY, [], () => setHistory([]))}
        />
      )}
    </Page>
  )
}

const styles = StyleSheet.create({
  field: { flexDirection: 'row', paddingHorizontal: w1(16), paddingVertical: w1(8) },
})
