import { emit } from '../core/events'
import { AppText } from './AppText'
import { Press } from './Press'
import { w1 } from './screenScale'
import { colors, type } from './theme'

interface Props {
  text?: string | null
  onSearch: (text: string) => void
}

/** Beside a search field: searches while there is a text, and leaves the screen otherwise. */
export function SearchSide({ text, onSearch }: Props) {
  const press = () => (text ? onSearch(text) : emit('NavView', { func: 'pop' }))
  return (
    <Press guard={0} onPress={press} style={{ paddingHorizontal: w1(16), paddingVertical: w1(6) }}>
      <AppText style={[type.body, { color: colors.text }]}>{text ? '搜索' : '取消'}</AppText>
    </Press>
  )
}
