import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { useListen } from '../../core/hooks/lifetime'
import { colors } from '../theme'
import { type CardButton, DialogCard, DialogText } from './DialogCard'
import { ModalMask } from './ModalMask'

export interface WeakNetworkAlertHandle {
  /** Closes a dialog with two buttons, which does not close by itself. */
  hide(): void
}

interface Props {
  ref?: Ref<WeakNetworkAlertHandle>
  /** "default" has one button, "double" two, any other word none. */
  type?: string
  title?: string
  content?: string
  /** An extra line in the main colour. */
  highlight?: string
  /** Replaces title and texts. */
  customContent?: () => ReactNode
  onPressDefault?: () => void
  handleCancel?: () => void
  handleConfirm?: () => void
  defaultBtnStyles?: StyleProp<ViewStyle>
  cancelBtnStyles?: StyleProp<ViewStyle>
  confirmBtnStyles?: StyleProp<ViewStyle>
}

/** The notice about a poor network, which the event `isWeaknet` opens. */
export function WeakNetworkAlert({
  ref,
  type = 'default',
  title = '注意',
  content = '当前网络有点差，一会再试哦',
  highlight,
  customContent,
  onPressDefault,
  handleCancel,
  handleConfirm,
  ...styles
}: Props) {
  const [isShown, setShown] = useState(false)
  useListen('isWeaknet', () => setShown(true))
  const hide = () => setShown(false)
  useImperativeHandle(ref, () => ({ hide }))

  const known = () => {
    onPressDefault?.()
    hide()
  }
  const buttons: Record<string, CardButton[]> = {
    default: [{ label: '我知道了', onPress: known, style: styles.defaultBtnStyles }],
    double: [
      { label: '取消', onPress: handleCancel, style: styles.cancelBtnStyles },
      { label: '确定', onPress: handleConfirm, style: styles.confirmBtnStyles },
    ],
  }
  return (
    <ModalMask isShow={isShown}>
      <DialogCard title={customContent ? undefined : title} buttons={buttons[type] ?? []}>
        {customContent ? (
          customContent()
        ) : (
          <>
            <DialogText>{content}</DialogText>
            {Boolean(highlight) && <DialogText color={colors.main}>{highlight!}</DialogText>}
          </>
        )}
      </DialogCard>
    </ModalMask>
  )
}
