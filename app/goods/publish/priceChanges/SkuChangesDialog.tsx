import { StyleSheet, View } from 'react-native'
import { DialogCard } from '../../../component/dialogs/DialogCard'
import { ModalPopup } from '../../../component/dialogs/ModalPopup'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import type { SkuChanges } from './skuChanges'

const changeColors = { rise: '#ff6767', fall: '#5edf81' }

interface Props {
  /** Null hides the dialog. */
  changes: SkuChanges[] | null
  onClose: () => void
  onEdit: () => void
}

export function SkuChangesDialog({ changes, onClose, onEdit }: Props) {
  return (
    <ModalPopup visible={Boolean(changes)} onClose={onClose} backgroundColor={colors.mask}>
      <DialogCard
        banner
        title="货源调整详情"
        onClose={onClose}
        buttons={[{ label: '编辑商品', onPress: onEdit }]}
      >
        {changes?.map(({ key, name, lines }) => (
          <View key={key} style={styles.sku}>
            <AppText style={[type.body, { color: colors.muted }]}>{name}</AppText>
            {lines.map(({ text, isRise }) => (
              <AppText
                key={text}
                style={[type.strong, { color: isRise ? changeColors.rise : changeColors.fall }]}
              >
                {text}
              </AppText>
            ))}
          </View>
        ))}
      </DialogCard>
    </ModalPopup>
  )
}

const styles = StyleSheet.create({ sku: { gap: w1(4), paddingTop: w1(4) } })
