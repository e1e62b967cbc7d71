import type { LucideIcon } from 'lucide-react-native'
import Headset from 'lucide-react-native/icons/headset'
import TriangleAlert from 'lucide-react-native/icons/triangle-alert'
import { type Ref, useImperativeHandle, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { TouchPress } from '../../component/buttons/TouchPress'
import { BottomPopup } from '../../component/dialogs/BottomPopup'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { getCustomerMessage } from '../../core/routing/customerService'
import { openView } from '../../core/routing/open'
import type { FeedVideo } from '../feed/feedVideo'

export interface VideoMoreHandle {
  /** Opens the sheet, or closes it. */
  show: () => void
  IsShow: () => boolean
}

interface Props {
  data: FeedVideo
  isMine?: boolean
  ref?: Ref<VideoMoreHandle>
}

export function VideoMoreSheet({ data: { merchantCode: code }, isMine = false, ref }: Props) {
  const [isOpen, setOpen] = useState(false)
  useImperativeHandle(ref, () => ({ show: () => setOpen(!isOpen), IsShow: () => isOpen }))
  const close = () => setOpen(false)
  const complain = () => code && openView('Comlpaints', { code, complaintType: 'videoSquare' })
  const item = (Icon: LucideIcon, label: string, action: () => unknown) => (
    <TouchPress
      style={styles.item}
      onPress={() => {
        close()
        action()
      }}
    >
      <Icon size={w1(30)} color={colors.text} strokeWidth={1.5} />
      <AppText style={styles.label}>{label}</AppText>
    </TouchPress>
  )
  return (
    <BottomPopup visible={isOpen} onClose={close}>
      <View style={styles.panel}>
        <View style={styles.items}>
          {!isMine && item(TriangleAlert, '投诉', complain)}
          {!isMine && item(Headset, '联系客服', () => getCustomerMessage())}
        </View>
        <TouchPress onPress={close} style={styles.cancel}>
          <AppText style={type.label}>取消</AppText>
        </TouchPress>
      </View>
    </BottomPopup>
  )
}

const styles = StyleSheet.create({
  panel: {
    height: w1(146),
    borderTopLeftRadius: w1(16),
    borderTopRightRadius: w1(16),
    backgroundColor: colors.surface,
  },
  items: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: w1(8) },
  item: { width: w1(88), alignItems: 'center', gap: w1(6) },
  label: { color: colors.muted, fontSize: 15 },
  cancel: {
    height: w1(56),
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
})
