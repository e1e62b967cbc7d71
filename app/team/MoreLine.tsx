import { StyleSheet } from 'react-native'
import { Press } from '../component/buttons/Press'
import { ChevronRightIcon } from '../component/icons'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { look } from './look'

export function MoreLine({ onPress }: { onPress: () => void }) {
  return (
    <Press onPress={onPress} style={[look.row, styles.line]}>
      <AppText style={look.note}>查看更多</AppText>
      <ChevronRightIcon height={10} />
    </Press>
  )
}

const styles = StyleSheet.create({ line: { height: w1(28), justifyContent: 'center' } })
