import Video from 'lucide-react-native/icons/video'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../../component/buttons/Press'
import { ChevronRightIcon } from '../../../../component/icons'
import { w1 } from '../../../../component/screenScale'
import { AppText } from '../../../../component/text/AppText'
import { colors, radius, shadow, type } from '../../../../component/theme'
import { AlertDialogNotice } from '../../../../core/utils/alerts'
import { CARD_WIDTH } from '../../card/WorkbenchCard'
import { WorkbenchGridItem } from '../../card/WorkbenchGridItem'
import { WorkbenchGridSection } from '../../card/WorkbenchGridSection'
import { iconColors } from '../../gridEntry'
import type { NavRequest } from '../../mineData'
import type { Entry } from './entries'

interface Props {
  entries: Entry[]
  onOpen: (entry: Entry) => void
}

const COLUMNS = 4
const REMOVAL = '关于“仓储管理”功能移除的相关说明'

const explainRemoval = () =>
  AlertDialogNotice(REMOVAL, '“仓储管理”已并入“货源管理”，原有的货源和库存可以在那里查看和修改。')

const router = (onOpen: Props['onOpen']) => (request: NavRequest) => onOpen(request.data as Entry)

const withBadge = (entry: Entry): Entry =>
  entry.mark
    ? {
        ...entry,
        redNum: true,
        redType: 'custom',
        redView: <AppText style={styles.mark}>{entry.mark}</AppText>,
      }
    : entry

/** The main functions side by side: goods, sources, vouchers and orders. */
export function MainCard({ entries, onOpen, hasRemovalNotice }: Props & { hasRemovalNotice: boolean }) {
  if (!entries.length && !hasRemovalNotice) return null
  return (
    <View style={styles.card}>
      {hasRemovalNotice && (
        <Press guard={2000} onPress={explainRemoval} style={styles.row}>
          <AppText style={styles.tag}>通知</AppText>
          <AppText style={styles.notice}>{REMOVAL}</AppText>
          <ChevronRightIcon stroke={colors.hint} />
        </Press>
      )}
      <View style={styles.entries}>
        {entries.map(entry => (
          <WorkbenchGridItem
            key={entry.name}
            item={entry}
            navigate={router(onOpen)}
            width={CARD_WIDTH / entries.length}
          />
        ))}
      </View>
    </View>
  )
}

/** A titled grid of four entries a row; nothing without entries. */
export function FunctionGrid({
  title,
  entries,
  onOpen,
  children,
}: Props & { title: string; children?: ReactNode }) {
  if (!entries.length) return null
  const rows = Array.from({ length: Math.ceil(entries.length / COLUMNS) }, (_, row) =>
    entries.slice(row * COLUMNS, (row + 1) * COLUMNS).map(withBadge),
  )
  return (
    <WorkbenchGridSection
      title={title}
      rows={rows}
      navigate={router(onOpen)}
      hasRule={false}
      foot={children}
    />
  )
}

/** Starts a live broadcast. */
export function LiveRow({ onPress }: { onPress: () => void }) {
  return (
    <Press guard={0} onPress={onPress} style={[styles.row, styles.live]}>
      <Video size={w1(20)} color={iconColors.red} strokeWidth={1.7} />
      <AppText style={styles.label}>立即开始直播</AppText>
      <ChevronRightIcon stroke={colors.hint} />
    </Press>
  )
}

const styles = StyleSheet.create({
  card: {
    width: w1(CARD_WIDTH),
    alignSelf: 'center',
    marginTop: w1(10),
    paddingVertical: w1(8),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  entries: { flexDirection: 'row' },
  row: { flexDirection: 'row', alignItems: 'center', gap: w1(8), height: w1(40), marginHorizontal: w1(16) },
  live: {
    marginTop: w1(6),
    paddingTop: w1(6),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  label: { ...type.body, flex: 1 },
  notice: { ...type.note, flex: 1, color: colors.text },
  tag: {
    ...type.tiny,
    paddingHorizontal: w1(4),
    borderRadius: radius.tag,
    color: colors.danger,
    backgroundColor: colors.dangerSoft,
  },
  mark: { ...type.tiny, paddingHorizontal: w1(3), fontSize: 9, color: colors.onMain },
})
