import Bell from 'lucide-react-native/icons/bell-ring'
import { type Ref, useImperativeHandle, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius, type } from '../theme'
import { DialogCard } from './DialogCard'
import { ModalPopup } from './ModalPopup'

interface Prompt {
  title?: string
  content?: string
  sureText?: string
  cancelText?: string
  fontSize?: number
}

export interface NoticePromptDialogHandle {
  openAlert(prompt: Prompt): void
}

interface Props {
  ref?: Ref<NoticePromptDialogHandle>
  onPressSure?: () => void
}

/** A question under a bell, which its parent opens through a ref. */
export function NoticePromptDialog({ ref, onPressSure }: Props) {
  const [isOpen, setOpen] = useState(false)
  const [{ title, content, sureText, cancelText, fontSize }, setPrompt] = useState<Prompt>({})
  useImperativeHandle(ref, () => ({
    openAlert(prompt) {
      setPrompt(prompt)
      setOpen(true)
    },
  }))

  const close = () => setOpen(false)
  const confirm = () => {
    onPressSure?.()
    close()
  }

  return (
    <ModalPopup visible={isOpen} onClose={close} backgroundColor={colors.mask}>
      <View style={styles.bell}>
        <Bell size={w1(24)} color={colors.onMain} />
      </View>
      <DialogCard
        title={title || '温馨提示'}
        buttons={[
          { label: cancelText || '忽略', onPress: close },
          { label: sureText || '确定', onPress: confirm },
        ]}
      >
        <AppText style={[styles.content, { fontSize: fontSize || 15 }]}>{content}</AppText>
      </DialogCard>
    </ModalPopup>
  )
}

const styles = StyleSheet.create({
  bell: {
    zIndex: 1,
    marginBottom: -w1(18),
    padding: w1(12),
    borderRadius: radius.pill,
    backgroundColor: colors.main,
  },
  content: { ...type.label, textAlign: 'center', color: colors.text },
})
