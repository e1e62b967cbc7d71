import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ChevronRightIcon } from '../../component/icons'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { type } from '../../component/theme'
import type { Enterprise } from '../../core/types/enterprise'

interface Props {
  store: Enterprise
  onPress?: () => void
  /** Drawn at the right end in place of the arrow. */
  children?: ReactNode
}

/** The brand behind a source. */
export function StoreLine({ store, onPress, children }: Props) {
  return (
    <Press onPress={onPress} style={styles.line}>
      <NetImage source={{ uri: store.bgUrls?.[0] }} width={w1(20)} height={w1(20)} borderRadius={w1(10)} />
      <AppText numberOfLines={1} style={styles.name}>
        {store.name}
      </AppText>
      {children ?? <ChevronRightIcon />}
    </Press>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: w1(6) },
  name: { ...type.body, flex: 1 },
})
