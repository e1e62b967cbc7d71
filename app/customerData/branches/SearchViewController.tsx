import CircleX from 'lucide-react-native/icons/circle-x'
import { useEffect, useRef, useState } from 'react'
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native'
import { BarButton } from '../../component/bars/BarButton'
import { Press } from '../../component/buttons/Press'
import type { AppTextInputHandle } from '../../component/inputs/AppTextInput'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { SearchField } from '../../component/search/SearchField'
import { EmptyView } from '../../component/states/EmptyView'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { useMount } from '../../core/hooks/lifetime'
import { useEffectEvent } from '../../core/hooks/useEffectEvent'
import { useScreen } from '../../core/hooks/useScreen'
import { keyboard } from '../../core/native/keyboard'
import { readWords, withWordFirst, writeWords } from '../../core/searchWords'
import { AlertDialogNotice } from '../../core/utils/alerts'
import { truncatedString } from '../../core/utils/texts'
import { ownStoreCode } from '../../team/lists'
import { renderBranch } from '../cards/EntryCard'
import { customerRadarApi as api } from '../customerRadarApi'
import { RadarRows } from '../frame/RadarRows'
import { useRadarList } from '../frame/useRadarList'
import { listQuery } from '../rules'
import type { BranchEntry, IdentifierModel } from '../types'

export interface SearchParams {
  onSearched?: (word: string) => void
  identifierModel?: IdentifierModel
}

const HISTORY = 'historySearchArr'
const LONGEST = 10

const notice = (text: string) => AlertDialogNotice('温馨提示', `\n${text}`)

/** Finds the branches of a main store by a keyword. */
export default function SearchViewController({ onSearched, identifierModel }: SearchParams) {
  const screen = useScreen()
  const field = useRef<AppTextInputHandle>(null)
  const [text, setText] = useState('')
  const [history, setHistory] = useState<string[]>([])
  /** The keyboard is down. A browser has no keyboard events: there it is up from the focus until a search. */
  const [showsResults, setShowsResults] = useState(false)
  const searched = useRef('')
  /** The notice that a keyword is missing has been shown since the keyboard came up. */
  const isToldOfEmpty = useRef(false)

  const list = useRadarList<BranchEntry>(
    page => {
      const query = listQuery(identifierModel?.merchantCode ?? ownStoreCode(), 20, 'amount', page)
      const searchValue = searched.current
      return searchValue ? api.getBranchesList({ ...query, searchValue }) : null
    },
    { autoLoad: false },
  )

  const search = (word = text) => {
    if (!word) {
      isToldOfEmpty.current = true
      return notice('请输入关键字')
    }
    const words = withWordFirst(history, word)
    writeWords(HISTORY, words)
    setHistory(words)
    setText(word)
    setShowsResults(true)
    field.current?.setBlur()
    searched.current = word
    list.pager.refresh(true)
    onSearched?.(word)
  }

  const keyboardShown = useEffectEvent(() => {
    isToldOfEmpty.current = false
    setShowsResults(false)
  })
  /** The keyboard that a search has lowered starts no second one. */
  const keyboardHidden = useEffectEvent(() => {
    if (showsResults || !screen.isOnTop) return
    setShowsResults(true)
    if (text || !isToldOfEmpty.current) search()
  })
  useEffect(() => {
    const hidden = Keyboard.addListener('keyboardDidHide', () => keyboardHidden())
    const shown = Keyboard.addListener('keyboardDidShow', keyboardShown)
    return () => {
      hidden.remove()
      shown.remove()
    }
  }, [])
  useMount(async () => setHistory(await readWords(HISTORY)))

  const changeText = (typed: string) => {
    setText(typed)
    keyboard.whenComposed(() => {
      if (typed.length <= LONGEST) return
      notice('搜索关键字长度不能超过十个字哦')
      setText(truncatedString(typed, LONGEST))
    })
  }

  const clear = (
    <Press guard={0} hitSlop={8} accessibilityLabel="清除" onPress={() => setText('')}>
      <CircleX size={15} color={colors.hint} />
    </Press>
  )
  return (
    <Page
      back
      title={
        <View style={styles.field}>
          <SearchField
            ref={field}
            autoFocus
            placeholder="关键字输入"
            backgroundColor={colors.page}
            value={text}
            onFocus={keyboardShown}
            onChangeText={changeText}
            onSearch={search}
            end={!showsResults && clear}
          />
        </View>
      }
      right={<BarButton onPress={() => search()}>搜索</BarButton>}
      backgroundColor={showsResults ? colors.page : colors.surface}
      scroll={false}
      contentStyle={styles.content}
    >
      {showsResults ? (
        <RadarRows
          {...list}
          renderItem={renderBranch}
          skeleton={searched.current ? undefined : () => <EmptyView />}
        />
      ) : (
        <ScrollView keyboardShouldPersistTaps="always" contentContainerStyle={styles.history}>
          <AppText style={styles.label}>历史记录</AppText>
          {history.map(word => (
            <Press key={word} onPress={() => search(word)} style={styles.chip}>
              <AppText style={type.body}>{word}</AppText>
            </Press>
          ))}
        </ScrollView>
      )}
    </Page>
  )
}

const styles = StyleSheet.create({
  field: { width: w1(260), marginRight: w1(14), flexDirection: 'row' },
  content: { marginTop: w1(16), marginHorizontal: w1(14) },
  history: { flexDirection: 'row', flexWrap: 'wrap', gap: w1(12) },
  label: { ...type.body, width: '100%' },
  chip: {
    paddingHorizontal: w1(12),
    paddingVertical: w1(4),
    borderRadius: radius.pill,
    backgroundColor: colors.page,
  },
})
