import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { openView } from '../../core/routing/open'
import { BUSINESS_PARTNER } from '../../core/types/card'
import { fen2yuan, UNKNOWN } from '../../core/utils/money'
import { Figures } from '../Figures'
import { look } from '../look'
import type { TeamCountRecord } from '../types'
import { ProfileCard } from './ProfileCard'
import { ProfileOptionItem } from './ProfileOptionItem'

interface Props {
  figures: TeamCountRecord
  /** The figures could not be loaded. */
  isLost: boolean
  isManager: boolean
  /** The viewer is the partner himself. */
  isOwn: boolean
}

/** Who a partner is, and what he has brought and earned. */
export function MemberHeader({ figures, isLost, isManager, isOwn }: Props) {
  const { clerk, orderCount = 0, bonusSum, employees = 0 } = figures
  const openPartners = () => openView('TeamSalesman', { data: clerk })
  const followPill = () => {
    if (!clerk?.merchantCode) return
    if (isOwn) openView('GuideRealEstate', { code: clerk.merchantCode })
    else openPartners()
  }
  const entry = (name: string, value: string, onPress: () => void) => (
    <ProfileOptionItem
      name={name}
      value={value}
      onPress={onPress}
      routerKey="business"
      role={BUSINESS_PARTNER}
    />
  )
  return (
    <>
      <ProfileCard
        headimg={clerk?.headimg}
        name={clerk?.name || '名称'}
        roleName={isManager ? '事业合伙人' : clerk?.role === 2 ? '企业管理' : '共享合伙人'}
        end={
          isManager && (
            <Press onPress={followPill} style={styles.pill}>
              <AppText style={styles.pillText}>{isOwn ? '进入企业' : '旗下共享合伙人'}</AppText>
            </Press>
          )
        }
      >
        {isManager && isOwn && (
          <>
            {entry('旗下共享合伙人', `旗下共享合伙人：${isLost ? UNKNOWN : employees}人`, openPartners)}
            {entry('客户排行', '客户排行统计', () => openView('TeamUserAgentBank', { data: figures }))}
          </>
        )}
      </ProfileCard>
      <View style={[look.card, styles.income]}>
        <Figures
          light
          figures={[
            ['订单总量(单)', isLost ? UNKNOWN : orderCount],
            ['返佣收入(元)', isLost ? UNKNOWN : fen2yuan(bonusSum ?? 0)],
          ]}
        />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  pill: {
    paddingHorizontal: w1(10),
    paddingVertical: w1(6),
    borderRadius: radius.pill,
    backgroundColor: colors.mainSoft,
  },
  pillText: { ...type.note, color: colors.main },
  income: { backgroundColor: colors.main },
})
