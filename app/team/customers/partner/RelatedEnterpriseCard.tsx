import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { Portrait } from '../../../component/media/Portrait'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { Tag } from '../../../component/text/Tag'
import { colors, radius, type } from '../../../component/theme'
import { BUSINESS_PARTNER, SHARED_PARTNER } from '../../../core/types/card'
import { fen2yuan } from '../../../core/utils/money'
import { truncatedString } from '../../../core/utils/texts'
import { look } from '../../look'
import { partnerKind } from '../../roles'
import { listLook } from '../listLook'
import type { RelatedEnterprise } from '../types'

interface Props {
  data: RelatedEnterprise
  status: '客户管理' | '业务管理'
  onPress: (enterprise: RelatedEnterprise) => void
}

const cellsOf = ({ data, status }: Props) =>
  status === '客户管理'
    ? { 我的名片: data.clerkName, 我的客户: data.shareNum }
    : {
        ...(data.role === BUSINESS_PARTNER && { 旗下精英: data.subNum }),
        总销量: data.orderCount,
        总提成: fen2yuan(data.brokerage),
      }

function BusinessHeader({ clerkName, role, companyName = '', superior }: RelatedEnterprise) {
  const isShared = role === SHARED_PARTNER
  const roleText = isShared || role === BUSINESS_PARTNER ? partnerKind(role) : '企业管理'
  return (
    <>
      <View style={look.row}>
        <AppText numberOfLines={1} style={listLook.name}>
          {clerkName}
        </AppText>
        <Tag text={roleText} color={isShared ? colors.muted : colors.warning} />
      </View>
      <AppText style={look.note}>
        {companyName.length > 20 ? `${truncatedString(companyName, 20)}...` : companyName}
      </AppText>
      {isShared && Boolean(superior) && (
        <AppText numberOfLines={1} style={look.note}>{`我的上级 ${superior}`}</AppText>
      )}
    </>
  )
}

export function RelatedEnterpriseCard(props: Props) {
  const { data, status, onPress } = props
  return (
    <Press onPress={() => onPress(data)} style={listLook.card}>
      <View style={[look.row, styles.header]}>
        <Portrait address={data.bg?.[0]} />
        <View style={listLook.texts}>
          {status === '业务管理' ? (
            <BusinessHeader {...data} />
          ) : (
            <>
              <AppText numberOfLines={1} style={type.strong}>
                {data.name}
              </AppText>
              <View style={look.row}>
                <Tag text={partnerKind(data.role)} color={colors.muted} />
              </View>
            </>
          )}
        </View>
      </View>
      <View style={listLook.figures}>
        {Object.entries(cellsOf(props)).map(([title, value]) => (
          <View key={title} style={styles.cell}>
            <Tag text={title} />
            <AppText numberOfLines={1} style={type.strong}>
              {value}
            </AppText>
          </View>
        ))}
      </View>
      <View style={styles.tab}>
        <AppText numberOfLines={1} style={styles.tag}>
          {data.tagName || data.onshelfStoreTagName}
        </AppText>
      </View>
    </Press>
  )
}

const styles = StyleSheet.create({
  header: { marginRight: w1(72) },
  cell: { flex: 1, alignItems: 'center', gap: w1(6) },
  tab: {
    position: 'absolute',
    top: 0,
    right: w1(14),
    width: w1(72),
    height: w1(24),
    justifyContent: 'center',
    borderBottomLeftRadius: radius.control,
    borderBottomRightRadius: radius.control,
    backgroundColor: colors.mainLight,
  },
  tag: { ...type.note, textAlign: 'center', color: colors.onMain },
})
