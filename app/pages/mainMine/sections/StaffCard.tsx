import { StyleSheet, View } from 'react-native'
import { w1 } from '../../../component/screenScale'
import type { MerchantMemberRole } from '../../../core/types/workbench'
import type { ManagementSas, RadarData } from '../calls'
import { Figure, knownFigure } from '../card/Figure'
import { WorkbenchCard } from '../card/WorkbenchCard'
import type { MineData } from '../mineData'
import { section } from '../section'

const OWNERS: (MerchantMemberRole | undefined)[] = ['merchant_owner', 'clerk_owner']
/** The types of enterprises that have no agents. */
const WITHOUT_AGENTS = ['merchant', 'branchStore', 'official']

type Count = keyof (ManagementSas & RadarData)

/** The groups of people whose numbers the user sees, by his role in the enterprise. */
export const staffFigures = ({
  role,
  merchantType = '',
}: MineData['currentMerchant']): { label: string; count: Count }[] => {
  const isOwner = OWNERS.includes(role)
  const all: { label: string; count: Count; isShown: boolean }[] = [
    { label: '事业合伙人', count: 'role_1_count', isShown: isOwner },
    { label: '共享合伙人', count: 'role_0_count', isShown: isOwner || role === 'clerk_manager' },
    { label: '代理商', count: 'agent', isShown: isOwner && !WITHOUT_AGENTS.includes(merchantType) },
    { label: '客户', count: 'sum_customerCount', isShown: true },
  ]
  return all.filter(({ isShown }) => isShown)
}

/** How many partners, agents and customers the enterprise in view has. */
export const StaffCard = section(
  ['userAuth', 'managementSas', 'currentMerchant', 'currentMerchantCode', 'navigate'],
  function StaffCard({ userAuth, managementSas, currentMerchant, currentMerchantCode, navigate }) {
    if (!userAuth.merchantUser) return null
    const { userId, role } = currentMerchant
    const options = { merchantCode: currentMerchantCode, userId, role, currentMerchant }
    return (
      <WorkbenchCard title="人员管理" isPressable onPress={() => navigate({ key: 'MemberManeger', options })}>
        <View style={styles.row}>
          {staffFigures(currentMerchant).map(({ label, count }) => (
            <Figure
              key={label}
              label={label}
              value={knownFigure(managementSas, (managementSas as Partial<Record<Count, number>>)?.[count])}
              unit="人"
            />
          ))}
        </View>
      </WorkbenchCard>
    )
  },
)

const styles = StyleSheet.create({ row: { flexDirection: 'row', paddingBottom: w1(8) } })
