import Ellipsis from 'lucide-react-native/icons/ellipsis'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { BackButton } from '../../../component/bars/BackButton'
import { statusBarSpace } from '../../../component/bars/StatusBarView'
import { Press } from '../../../component/buttons/Press'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { filter365Name } from '../../../core/utils/enterpriseLabels'

export const titleBarHeight = (): number => statusBarSpace() + w1(44)

interface Props {
  name?: string
  white?: boolean
  onBack: () => void
  /** Shows the "more" icon. */
  showList?: (() => void) | false
  /** Stands in place of the title. */
  children?: ReactNode
}

/** A title bar without a ground of its own. */
export function CardTitleBar({ name, white = false, onBack, showList, children }: Props) {
  const color = white ? colors.onMain : colors.title
  return (
    <View style={[styles.bar, { marginTop: statusBarSpace() }]}>
      <View style={styles.side}>
        <BackButton white={white} onPress={onBack} />
      </View>
      {children ?? (
        <AppText numberOfLines={1} style={[styles.title, { color }]}>
          {filter365Name(name)}
        </AppText>
      )}
      <Press
        accessibilityLabel="更多"
        guard={0}
        onPress={showList || null}
        style={[styles.side, styles.more]}
      >
        {showList && <Ellipsis size={w1(22)} color={color} />}
      </Press>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { height: w1(44), flexDirection: 'row', alignItems: 'center' },
  side: { width: w1(54), height: '100%', justifyContent: 'center' },
  more: { alignItems: 'center' },
  title: { ...type.heading, flex: 1, textAlign: 'center' },
})
