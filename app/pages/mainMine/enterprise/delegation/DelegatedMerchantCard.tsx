import { StyleSheet, View } from 'react-native'
import { Press } from '../../../../component/buttons/Press'
import { NetImage } from '../../../../component/media/NetImage'
import { w1 } from '../../../../component/screenScale'
import { AppText } from '../../../../component/text/AppText'
import { colors, radius, shadow, type } from '../../../../component/theme'
import { type DelegatedEnterprise, delegationCalls } from '../../../../core/calls/delegation'
import { useAnswer } from '../../../../core/hooks/useAnswer'
import { openView } from '../../../../core/routing/open'
import { service } from '../../../../core/service'
import { d } from '../../../../core/state'
import { toast } from '../../../../core/toast'
import { UNKNOWN } from '../../../../core/utils/money'
import { delegatedState, granted } from './permissions'

const { biz_user_merchant_permission_list } = service(delegationCalls)

/** An enterprise that has given the user rights, with those rights and its state. */
export function DelegatedMerchantCard({ data }: { data: DelegatedEnterprise }) {
  const { data: list, status } = useAnswer(
    () => biz_user_merchant_permission_list(data.code, d.user?.id ?? ''),
    [data],
  )
  const permissions = granted(list ?? [])
  const count = !list && status === 'error' ? UNKNOWN : permissions.length

  const { notice, refusal } = delegatedState(data)
  const enter = () => (refusal ? toast(refusal) : openView('PermissionMerchantManager', { data }))
  return (
    <Press activeOpacity={0.9} onPress={enter} style={styles.card}>
      <View>
        <NetImage source={{ uri: data.bgUrls?.[0] || data.headimg }} width={w1(343)} height={w1(120)} />
        {Boolean(data.tagName) && <AppText style={styles.tag}>{data.tagName}</AppText>}
      </View>
      <View style={styles.texts}>
        <AppText numberOfLines={2} style={type.title}>
          {data.name?.replace(/[\r\n]/g, '')}
        </AppText>
        <AppText style={styles.total}>
          共<AppText style={styles.count}>{count}</AppText>个权限功能
        </AppText>
        <View style={styles.foot}>
          <View style={styles.labels}>
            {permissions.map(({ permission, permissionStr }) => (
              <AppText key={permission} style={styles.label}>
                {permissionStr}
              </AppText>
            ))}
          </View>
          {Boolean(notice) && <AppText style={styles.notice}>{notice}</AppText>}
        </View>
      </View>
    </Press>
  )
}

const chip = { ...type.tiny, paddingHorizontal: w1(6), paddingVertical: w1(3), borderRadius: radius.tag }

const styles = StyleSheet.create({
  card: {
    width: w1(343),
    alignSelf: 'center',
    marginTop: w1(12),
    borderRadius: radius.card,
    overflow: 'hidden',
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  tag: {
    ...chip,
    position: 'absolute',
    right: w1(8),
    bottom: w1(8),
    color: colors.onMain,
    backgroundColor: colors.mask,
  },
  texts: { gap: w1(6), padding: w1(12) },
  total: { ...type.note, color: colors.muted },
  count: { ...type.note, fontWeight: '600', color: colors.main },
  foot: { flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  labels: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: w1(6) },
  label: { ...chip, color: colors.main, backgroundColor: colors.mainSoft },
  notice: { ...type.note, color: colors.danger },
})
