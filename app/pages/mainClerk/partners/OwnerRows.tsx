import ChevronRight from 'lucide-react-native/icons/chevron-right'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { SwitchButton } from '../../../component/inputs/SwitchButton'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { CountBadge } from '../../../component/text/CountBadge'
import { colors, type } from '../../../component/theme'
import { openView } from '../../../core/routing/open'
import type { Flag } from '../../../core/types/basics'
import { UNKNOWN } from '../../../core/utils/money'
import type { PartnerSettings } from '../calls'

export interface Switches extends PartnerSettings {
  /** 1: partners may change their position. */
  switchStatus: Flag
}

const TITLES: Record<keyof Switches, string> = {
  allowSee: '允许合伙人互看名片',
  allowAudit: '允许申请名片不需要审核',
  switchStatus: '允许合伙人修改职位名称',
}

const ROW = w1(50)
export const OWNER_ROWS_HEIGHT = 5 * ROW

interface Props {
  /** One is missing until it has loaded. */
  switches: Partial<Switches>
  onSwitch: (name: keyof Switches, value: Flag) => void
  applyCount: number
  onInvite: () => void
}

/** Above the partners, for the owner alone: what they may do, their applications, and the invitation. */
export function OwnerRows({ switches, onSwitch, applyCount, onInvite }: Props) {
  const link = (title: string, onPress: () => void, count?: number) => (
    <Press onPress={onPress} style={styles.row}>
      <AppText style={styles.title}>{title}</AppText>
      <CountBadge type="number" count={count} propsStyles={{ position: 'relative' }} />
      <ChevronRight size={w1(18)} color={colors.hint} />
    </Press>
  )
  return (
    <View style={styles.rows}>
      {(Object.keys(TITLES) as (keyof Switches)[]).map(name => (
        <View key={name} style={styles.row}>
          <AppText style={styles.title}>{TITLES[name]}</AppText>
          {switches[name] === undefined ? (
            <AppText style={type.body}>{UNKNOWN}</AppText>
          ) : (
            <SwitchButton
              label={TITLES[name]}
              state={switches[name]}
              onCheckChangeListener={isOn => onSwitch(name, isOn ? 1 : 0)}
            />
          )}
        </View>
      ))}
      {link('申请列表', () => openView('MerchantClerkApplyList', { show: 'show' }), applyCount)}
      {link('邀请合伙人', onInvite)}
    </View>
  )
}

const styles = StyleSheet.create({
  rows: { paddingLeft: w1(16), paddingRight: w1(36), backgroundColor: colors.surface },
  row: {
    height: ROW,
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  title: { ...type.body, flex: 1 },
})
