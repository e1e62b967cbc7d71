import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { Portrait } from '../../component/media/Portrait'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { rowWindow } from '../../core/pressGuard'
import { look } from '../look'
import { listLook } from './listLook'

const rows = rowWindow()

interface Props {
  /** The partner's user code. */
  code: string
  headimg?: string
  name?: string
  /** Tags after the name. */
  tags?: ReactNode
  note: string
  isBound: boolean
  onBind: () => void
  /** Releases the customer. Without it the button of a bound partner does nothing. */
  onRelease?: () => void
}

/** A partner of a customer, with the button that binds the two. */
export function PartnerLine({ code, headimg, name, tags, note, isBound, onBind, onRelease }: Props) {
  const color = isBound ? colors.muted : colors.main
  return (
    <View testID={`partner-${code}`} style={look.row}>
      <Portrait address={headimg} size={34} />
      <View style={listLook.texts}>
        <View style={look.row}>
          <AppText numberOfLines={1} style={listLook.name}>
            {name}
          </AppText>
          {tags}
        </View>
        <AppText trim={false} style={styles.note}>
          {note}
        </AppText>
      </View>
      <Press
        once
        guard={0}
        rows={rows}
        onPress={isBound ? onRelease : onBind}
        style={[styles.button, { borderColor: color }]}
      >
        <AppText style={[type.note, { color }]}>
          {isBound ? (onRelease ? '解除绑定' : '已绑定') : '绑定'}
        </AppText>
      </Press>
    </View>
  )
}

const styles = StyleSheet.create({
  note: { fontSize: 11, color: colors.muted },
  button: { paddingHorizontal: w1(11), paddingVertical: w1(5), borderWidth: 1, borderRadius: radius.pill },
})
