import Ellipsis from 'lucide-react-native/icons/ellipsis'
import ListChecks from 'lucide-react-native/icons/list-checks'
import Share2 from 'lucide-react-native/icons/share-2'
import Trash from 'lucide-react-native/icons/trash-2'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { SelectedMark } from '../../component/inputs/SelectedMark'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, shadow, type } from '../../component/theme'
import type { Favourite } from '../../core/calls/favourites'
import { FavoriteItem } from './FavoriteItem'
import { overDueByInfoStatus } from './favoriteUtils'

const maskColor = '#00000080'

export type RowOperation = 'detail' | 'mask' | 'closeMask' | 'share' | 'delete' | 'batchManage' | 'select'

interface Props {
  record: Favourite
  /** The overlay with the row's actions is open. */
  isMasked: boolean
  /** Several rows are being selected. */
  isBatch: boolean
  isSelected: boolean
  onOperation: (record: Favourite, type: RowOperation) => void
}

export const FAVORITE_ROW = w1(112)
const KINDS = { company: '企业', event: '商品', news: '资讯' }
const ACTIONS = [
  ['share', '分享', Share2],
  ['delete', '删除', Trash],
  ['batchManage', '批量管理', ListChecks],
] as const

/** A favourite's card. A tap opens its target; a long press or the more button shows its other actions. */
export function FavoriteItemFrame({ record, isMasked, isBatch, isSelected, onOperation }: Props) {
  const report = (operation: RowOperation) => () => onOperation(record, operation)
  const isValid = overDueByInfoStatus(record)
  return (
    <View testID="favorite-row" style={styles.card}>
      <Press
        guard={0}
        accessibilityRole={isBatch ? 'checkbox' : 'button'}
        aria-checked={isBatch ? isSelected : undefined}
        onPress={report(isBatch ? 'select' : 'detail')}
        onLongPress={report('mask')}
        style={[styles.content, !isValid && styles.faded]}
      >
        <FavoriteItem record={record} />
      </Press>
      <View style={[styles.corner, isBatch ? styles.check : styles.kind]}>
        {isBatch ? (
          <SelectedMark size={w1(20)} selected={isSelected} />
        ) : (
          <AppText style={styles.kindText}>{KINDS[record.typeName]}</AppText>
        )}
      </View>
      {!isValid && <AppText style={styles.expired}>已失效</AppText>}
      {isValid && !isBatch && (
        <Press guard={0} onPress={report('mask')} accessibilityLabel="更多操作" style={styles.more}>
          <Ellipsis size={w1(18)} color={colors.hint} />
        </Press>
      )}
      {isMasked && (
        <Press guard={0} accessibilityRole="none" onPress={report('closeMask')} style={styles.mask}>
          {ACTIONS.map(([operation, name, Icon]) => (
            <Press key={operation} onPress={report(operation)} style={styles.action}>
              <Icon size={w1(18)} color={colors.title} />
              <AppText style={type.tiny}>{name}</AppText>
            </Press>
          ))}
        </Press>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    width: w1(343),
    height: w1(104),
    alignSelf: 'center',
    borderRadius: radius.card,
    overflow: 'hidden',
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  content: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(12),
    paddingLeft: w1(12),
    paddingRight: w1(40),
  },
  faded: { opacity: 0.55 },
  corner: { position: 'absolute', top: 0, right: 0, pointerEvents: 'none' },
  check: { padding: w1(10) },
  kind: {
    paddingHorizontal: w1(8),
    paddingVertical: w1(2),
    borderBottomLeftRadius: radius.control,
    backgroundColor: colors.main,
  },
  kindText: { ...type.tiny, color: colors.onMain },
  expired: {
    ...type.tiny,
    position: 'absolute',
    right: w1(12),
    bottom: w1(15),
    paddingHorizontal: w1(5),
    borderWidth: 1,
    borderColor: colors.warning,
    borderRadius: radius.tag,
    color: colors.warning,
    pointerEvents: 'none',
  },
  more: { position: 'absolute', right: 0, bottom: w1(3), padding: w1(12) },
  mask: {
    position: 'absolute',
    inset: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    backgroundColor: maskColor,
  },
  action: {
    width: w1(60),
    height: w1(60),
    alignItems: 'center',
    justifyContent: 'center',
    gap: w1(2),
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
  },
})
