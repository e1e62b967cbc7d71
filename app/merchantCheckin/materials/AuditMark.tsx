import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark'
import { StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { Centred, Link, Note } from '../../component/form/rows'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { link_auditStandard } from '../../core/appConstants'
import { auditStatusFail, auditStatusProgress } from '../../core/checkinConstants'
import { ask } from '../../core/dialog'
import { openPage } from '../../core/routing/openPage'
import type { AuditedEnterprise, AuditItem } from '../../core/types/enterprise'

export const showReasons = (description?: string, subDescription?: string) =>
  void ask({
    title: '审核不通过',
    description,
    subDescription,
    buttons: [{ label: '确定' }],
    onDismiss: () => undefined,
  })

/** Tells why an item was refused. `name` stands for both names. */
export const showReason = (record: AuditedEnterprise, item: AuditItem): void => {
  if (item !== 'name') return showReasons(`原因：${record[`${item}Reason`] ?? ''}`)
  const lines = [
    record.nameAudit === auditStatusFail ? `名称：${record.nameReason ?? ''}` : '',
    record.shortNameAudit === auditStatusFail ? `短名称：${record.shortNameReason ?? ''}` : '',
  ].filter(Boolean)
  showReasons(lines[0], lines[1])
}

export function RefusalLink({ onPress }: { onPress: () => void }) {
  return (
    <Press onPress={onPress} hitSlop={8} style={styles.link}>
      <AppText style={styles.text}>点击查看拒绝理由</AppText>
      <CircleQuestionMark size={w1(12)} color={colors.danger} />
    </Press>
  )
}

/** Says that an item is refused or under audit. */
export function AuditMark({ record, item }: { record?: AuditedEnterprise | null; item: AuditItem }) {
  if (!record) return null
  const states = item === 'name' ? [record.nameAudit, record.shortNameAudit] : [record[`${item}Audit`]]
  if (states.includes(auditStatusFail)) return <RefusalLink onPress={() => showReason(record, item)} />
  return states.includes(auditStatusProgress) ? <AppText style={styles.text}>审核中</AppText> : null
}

export const openAuditStandard = () => openPage(link_auditStandard, '审核标准')

export function AuditStandardLink() {
  return (
    <Centred>
      <Note>点击查看平台</Note>
      <Link label="《审核标准》" onPress={openAuditStandard} />
    </Centred>
  )
}

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', gap: w1(2) },
  text: { ...type.note, color: colors.danger },
})
