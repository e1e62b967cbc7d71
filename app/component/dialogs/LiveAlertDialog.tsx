import { type FlexAlignType, StyleSheet, View, type ViewStyle } from 'react-native'
import { AppText } from '../text/AppText'
import { colors, type } from '../theme'
import { DialogCard } from './DialogCard'
import { ModalPopup } from './ModalPopup'

export interface LiveAlertData<Kind extends string = string> {
  title?: string
  content?: string
  sureText?: string
  cancelText?: string
  cancelTitleColor?: string
  /** Shows a close mark in the corner. */
  showCancel?: boolean
  /** Adds the hint that more live time can be bought. */
  showTitleBuy?: boolean
  /** What the prompt is about, for its parent. */
  type?: Kind
  justifyContent?: ViewStyle['justifyContent']
  alignItems?: FlexAlignType
}

interface Props {
  alertData?: LiveAlertData | null
  showAlert?: boolean
  onPressSure?: () => void
  onPressCancel?: () => void
  /** The close mark. */
  cancelView?: () => void
  showTitle?: boolean
  contentFontSize?: number
  /** For a screen that has laid itself on its side. */
  turned?: boolean
}

/** A prompt with two buttons that a record describes. Only its parent closes it. */
export function LiveAlertDialog(props: Props) {
  const { alertData, showAlert, showTitle = true, contentFontSize = 14 } = props
  if (!alertData) return null
  const { title = '提示', content = '', sureText = '确定', cancelText = '取消', showCancel } = alertData
  const { justifyContent, alignItems } = alertData
  return (
    <ModalPopup visible={showAlert} backgroundColor={colors.mask}>
      <View collapsable={false} style={props.turned && styles.turned}>
        <DialogCard
          title={showTitle ? title : undefined}
          banner={showCancel}
          onClose={showCancel ? props.cancelView : undefined}
          buttons={[
            { label: cancelText, color: alertData.cancelTitleColor, onPress: () => props.onPressCancel?.() },
            { label: sureText, onPress: () => props.onPressSure?.() },
          ]}
        >
          <View style={{ justifyContent, alignItems }}>
            <AppText style={[styles.content, { fontSize: contentFontSize }]}>{content}</AppText>
          </View>
          {alertData.showTitleBuy && <AppText style={styles.hint}>您可以升级企业或额外购买直播时长</AppText>}
        </DialogCard>
      </View>
    </ModalPopup>
  )
}

const styles = StyleSheet.create({
  turned: { transform: [{ rotate: '90deg' }] },
  content: { lineHeight: 20, color: colors.text },
  hint: { ...type.note, color: colors.muted },
})
