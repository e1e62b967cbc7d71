import { StyleSheet, View } from 'react-native'
import type { MessageTemplate } from '../../core/calls/templates'
import { copyText } from '../../core/copyText'
import { Press } from '../buttons/Press'
import { SelectedMark } from '../inputs/SelectedMark'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius, type } from '../theme'

interface Props {
  data: MessageTemplate
  /** The id of the template in use. */
  ingTempId?: number
  handleChange: (data: MessageTemplate) => void
  del: (data: MessageTemplate) => void
  edit?: (data: MessageTemplate) => void
}

/** A message template that can be chosen. A long press copies it. */
export function QuickReplyTemplateRow({ data, ingTempId, handleChange, del, edit }: Props) {
  const { id, content, isChange = false } = data
  const isInUse = id === ingTempId
  const action = (label: string, onPress: Props['del']) => (
    <Press onPress={onPress} data={data} hitSlop={10}>
      <AppText style={styles.grey}>{label}</AppText>
    </Press>
  )
  return (
    <Press
      accessibilityRole="radio"
      aria-checked={isChange}
      activeOpacity={0.8}
      guard={0}
      onPress={handleChange}
      data={data}
      onLongPress={() => copyText(content)}
      style={[styles.row, isChange && styles.chosen]}
    >
      <View style={styles.line}>
        <AppText style={[styles.content, isChange && { color: colors.main }]}>{content}</AppText>
        {!isInUse && id === 0 && <AppText style={styles.grey}>默认模板</AppText>}
        {!isInUse && <SelectedMark size={w1(18)} selected={isChange} />}
      </View>
      <View style={styles.line}>
        <AppText style={styles.inUse}>{isInUse ? '当前使用中' : ''}</AppText>
        {id !== 0 && edit && action('编辑', edit)}
        {id !== 0 && action('删除', del)}
      </View>
    </Press>
  )
}

const styles = StyleSheet.create({
  row: { gap: w1(10), padding: w1(12), borderRadius: radius.card, backgroundColor: colors.page },
  chosen: { backgroundColor: `${colors.main}14` },
  line: { flexDirection: 'row', alignItems: 'center', gap: w1(12), minHeight: 16 },
  content: { ...type.body, flex: 1 },
  grey: { ...type.note, color: colors.hint },
  inUse: { ...type.note, flex: 1, color: colors.main },
})
