import CircleAlert from 'lucide-react-native/icons/circle-alert'
import Star from 'lucide-react-native/icons/star'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import type { Enterprise } from '../../core/types/enterprise'
import type { NewsRecord } from '../../core/types/news'
import { AlertDialogNotice } from '../../core/utils/alerts'
import { checkIsShowEnter, filter365Name } from '../../core/utils/enterpriseLabels'
import { toSource } from '../../core/utils/mediaAddress'
import { openPublisher } from '../newItem/openNews'
import { auditLabel, postTimeText } from '../newItem/postFacts'

interface Props {
  post?: NewsRecord
  merchant?: Enterprise
  isManager: boolean
  isFavorite: boolean
  onFavorite: () => void
}

function AuditTag({ post }: { post: NewsRecord }) {
  const { status, reason } = post
  const label = auditLabel(post)
  if (!label) return null
  const showAuditStatus = () => AlertDialogNotice('审核失败', reason || '此条动态审核不通过')
  return (
    <Press guard={2000} onPress={status === -1 ? showAuditStatus : null} style={styles.tag}>
      {status === -1 ? <CircleAlert size={12} color={colors.danger} /> : <View style={styles.dot} />}
      <AppText style={styles.audit}>{label}</AppText>
    </Press>
  )
}

/** The enterprise, the post's time and audit, and the favourite toggle. */
export function DetailHeader({ post, merchant, isManager, isFavorite, onFavorite }: Props) {
  const starColor = isFavorite ? colors.warning : colors.muted
  return (
    <Press
      accessibilityRole="none"
      guard={2000}
      activeOpacity={0.9}
      onPress={() => post && openPublisher(post)}
      style={styles.row}
    >
      <View style={styles.logo}>
        {Boolean(merchant?.headimg) && (
          <NetImage source={toSource(merchant?.headimg)} width={36} height={36} borderRadius={8} />
        )}
      </View>
      <View style={styles.texts}>
        <AppText numberOfLines={1} style={styles.name}>
          {filter365Name(merchant?.name)}
        </AppText>
        <View style={styles.line}>
          <AppText style={styles.time}>{post && postTimeText(post)}</AppText>
          {post && isManager && <AuditTag post={post} />}
        </View>
      </View>
      {post && checkIsShowEnter(merchant) && (
        <Press once onPressLogin onPress={onFavorite} style={styles.favourite}>
          <Star size={14} color={starColor} fill={isFavorite ? starColor : 'none'} />
          <AppText style={styles.toggle}>{isFavorite ? '已收藏' : '收藏'}</AppText>
        </Press>
      )}
    </Press>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: w1(16), paddingTop: 12 },
  logo: { width: 36, height: 36, borderRadius: 8, backgroundColor: colors.line },
  texts: { flex: 1 },
  name: { ...type.strong, maxWidth: 200 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  time: { ...type.note, color: colors.hint },
  tag: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: colors.danger },
  audit: { ...type.note, color: colors.danger },
  favourite: {
    height: 28,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 10,
    borderRadius: radius.pill,
    backgroundColor: colors.sunken,
  },
  toggle: { ...type.note, color: colors.text },
})
