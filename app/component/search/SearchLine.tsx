import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { exit } from '../../core/routing/open'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors } from '../theme'
import { SearchField } from './SearchField'

interface Props extends ComponentProps<typeof SearchField> {
  hasButton: boolean
  /** The text that the button searches for. Without one it reads 取消, and leaves the screen. */
  wanted?: string | null
  onPressSearch: (text: string) => void
}

/** What the search bars of the client look like: the field and a button beside it. */
export function SearchLine({ hasButton, wanted, onPressSearch, ...field }: Props) {
  const press = () => (wanted ? onPressSearch(wanted.trim()) : exit())
  return (
    <View style={[styles.line, hasButton && { paddingRight: 0 }]}>
      <SearchField {...field} />
      {hasButton && (
        <Press readsForm guard={0} onPress={press} style={styles.button}>
          <AppText style={styles.label}>{wanted ? '搜索' : '取消'}</AppText>
        </Press>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  line: {
    width: '100%',
    minHeight: 44,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: w1(16),
    backgroundColor: colors.surface,
  },
  button: { height: 44, justifyContent: 'center', paddingHorizontal: w1(16) },
  label: { fontSize: 14, color: colors.text },
})
