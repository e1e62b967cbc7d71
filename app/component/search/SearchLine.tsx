import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { emit } from '../../core/events'
import { baseStyles } from '../baseStyles'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { SearchField } from './SearchField'

interface Props extends ComponentProps<typeof SearchField> {
  hasButton: boolean
  /** What the button searches for. While there is nothing, it leaves the screen. */
  wanted?: string | null
  onPressSearch: (text: string) => void
}

/** What the search bars of the client look like: the field and a button beside it. */
export function SearchLine({ hasButton, wanted, onPressSearch, ...field }: Props) {
  const press = () => (wanted ? onPressSearch(wanted) : emit('NavView', { func: 'pop' }))
  return (
    <View style={[baseStyles.editLine, styles.line, hasButton && { paddingRight: 0 }]}>
      <SearchField {...field} />
      {hasButton && (
        <Press guard={0} onPress={press} style={styles.button}>
          <AppText style={baseStyles.fontNomal14}>{wanted ? '搜索' : '取消'}</AppText>
        </Press>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { width: '100%', flexShrink: 1, minHeight: 44 },
  button: { height: 44, justifyContent: 'center', paddingHorizontal: w1(16) },
})
