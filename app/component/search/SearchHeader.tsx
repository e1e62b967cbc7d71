import X from 'lucide-react-native/icons/circle-x'
import ScanLine from 'lucide-react-native/icons/scan-line'
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { exit, openView } from '../../core/routing/open'
import { d, save } from '../../core/state'
import { BackButton } from '../bars/BackButton'
import { StatusBarView } from '../bars/StatusBarView'
import { Press } from '../buttons/Press'
import type { AppTextInputHandle } from '../inputs/AppTextInput'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, type } from '../theme'
import { SearchField } from './SearchField'

interface Props {
  /** The text as the parent keeps it, without outer blanks. */
  inputText?: string
  placeholder?: string
  onChangedContent?: (text: string) => void
  search?: (text: string) => void
  clear?: () => void
}

const remember = (word: string) => {
  const words = d.favoriteSearchRecords ?? []
  save('favoriteSearchRecords', words.includes(word) ? words : [...words, word])
}

const scan = () => openView('Scan', { inputType: 1 })

/** The top bar of the search screens. It keeps the words that were searched. */
export function SearchHeader({
  inputText = '',
  placeholder = '搜索',
  onChangedContent,
  search,
  clear,
}: Props) {
  const field = useRef<AppTextInputHandle>(null)
  // Keeps blanks at the end of what is being typed. The parent gets the trimmed text.
  const [typed, setTyped] = useState(inputText)
  const text = typed.trim() === inputText ? typed : inputText

  const change = (next: string) => {
    setTyped(next)
    onChangedContent?.(next.trim())
  }

  const run = () => {
    const word = text.trim()
    if (!word) return
    search?.(word)
    field.current?.setBlur()
    remember(word)
  }

  const empty = () => {
    setTyped('')
    clear?.()
  }

  const end = text ? (
    <Press guard={0} onPress={empty} accessibilityLabel="清空" hitSlop={8}>
      <X size={w1(16)} color={colors.off} />
    </Press>
  ) : (
    <Press onPress={scan} accessibilityLabel="扫一扫" hitSlop={8}>
      <ScanLine size={w1(18)} color={colors.title} />
    </Press>
  )

  return (
    <View style={styles.header}>
      <StatusBarView />
      <View style={styles.row}>
        <BackButton onPress={exit} />
        <SearchField
          ref={field}
          value={text}
          onChangeText={change}
          onSearch={run}
          placeholder={placeholder}
          autoFocus
          backgroundColor={colors.sunken}
          style={styles.field}
          inputStyle={styles.input}
          end={end}
        />
        <Press readsForm guard={0} onPress={run} style={styles.action}>
          <AppText style={type.body}>搜索</AppText>
        </Press>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  header: { backgroundColor: colors.surface },
  row: { flexDirection: 'row', alignItems: 'center', height: 44 },
  field: { height: w1(32), paddingHorizontal: w1(12) },
  input: { paddingLeft: w1(12), paddingRight: w1(8) },
  action: { width: w1(60), height: w1(32), alignItems: 'center', justifyContent: 'center' },
})
