import AppWindow from 'lucide-react-native/icons/app-window'
import CalendarX from 'lucide-react-native/icons/calendar-x'
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import Crown from 'lucide-react-native/icons/crown'
import IdCard from 'lucide-react-native/icons/id-card'
import Lightbulb from 'lucide-react-native/icons/lightbulb'
import Share2 from 'lucide-react-native/icons/share-2'
import Store from 'lucide-react-native/icons/store'
import UserRoundPlus from 'lucide-react-native/icons/user-round-plus'
import UsersRound from 'lucide-react-native/icons/users-round'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { Card } from '../../component/form/FormPage'
import { GradientGround } from '../../component/layout/GradientGround'
import { Portrait } from '../../component/media/Portrait'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, pageMargin, radius, type } from '../../component/theme'
import { copyText } from '../../core/copyText'
import { name } from '../../core/merchantTypes'
import { openView } from '../../core/routing/open'
import { d } from '../../core/state'
import { bannerEndColor, common, ENTRY_ICON, EntryRow } from '../parts'
import type { AgentPartnerStatus } from '../types'

interface Props {
  agentData: AgentPartnerStatus | null
  relationAble: boolean
  hasNewTeamIncome: boolean
  onInviteCheckin: () => void
}

const centreColors = { gold: '#F6D9A0', night: '#1B1F3B', violet: '#8B5CF6' }

/** What stands above the centre's list: who the promoter is, and where he can go. */
export function CentreCards({ agentData, relationAble, hasNewTeamIncome, onInviteCheckin }: Props) {
  const code: string | undefined = d.user?.promoterCode
  const tiles = [
    { label: '邀请入驻', Icon: Store, tint: colors.main, onPress: onInviteCheckin },
    { label: '邀请名片', Icon: IdCard, tint: colors.success, onPress: () => openView('PromoterInvite365') },
    {
      label: '专属小程序',
      Icon: AppWindow,
      tint: centreColors.violet,
      onPress: () => openView('PromoterInviteExclusive'),
    },
    {
      label: '邀请推广员',
      Icon: UserRoundPlus,
      tint: colors.warning,
      onPress: () => openView('MineAgentInvite', { data: code }),
    },
    { label: '分享APP', Icon: Share2, tint: colors.price, onPress: () => openView('ShareAppPage') },
  ]
  return (
    <View style={styles.cards}>
      <View style={styles.top}>
        <GradientGround from={colors.main} to={bannerEndColor} sideways />
        <View style={styles.person}>
          <Portrait address={d.user?.headimg} size={44} />
          <View style={common.fill}>
            <AppText numberOfLines={1} style={[type.title, styles.white]}>
              {name(d.user)}
            </AppText>
            <Press onLongPress={() => copyText(code, '已复制推广号')} hitSlop={8}>
              <AppText style={[type.body, styles.white]}>{`推广号:${code ?? ''}`}</AppText>
            </Press>
          </View>
        </View>
        {agentData?.upgradeAble && (
          <Press
            activeOpacity={0.9}
            onPress={() => openView('AgentUpgradeEntry', { data: agentData })}
            style={styles.upgrade}
          >
            <Crown size={w1(16)} color={centreColors.gold} />
            <AppText style={[type.strong, common.fill, { color: centreColors.gold }]}>升级为个人代理</AppText>
            <ChevronRight size={w1(16)} color={centreColors.gold} />
          </Press>
        )}
      </View>
      <Card>
        <EntryRow
          icon={<Lightbulb {...ENTRY_ICON} />}
          title="汀岚玩法"
          onPress={() => openView('PromoterHtml5', { relationAble })}
        />
        <EntryRow
          icon={<CalendarX {...ENTRY_ICON} />}
          title="过期企业管理"
          onPress={() => openView('MinePromoterOverdue')}
        />
        <EntryRow
          icon={<UsersRound {...ENTRY_ICON} />}
          title="代理团队"
          onPress={() => openView('MinePromoterTeam')}
        >
          {hasNewTeamIncome && <View testID="newTeamIncome" style={styles.dot} />}
        </EntryRow>
      </Card>
      <Card>
        <View style={styles.tiles}>
          {tiles.map(({ label, Icon, tint, onPress }) => (
            <Press key={label} onPress={onPress} style={styles.tile}>
              <View style={[styles.tileIcon, { backgroundColor: `${tint}1A` }]}>
                <Icon size={w1(20)} color={tint} />
              </View>
              <AppText style={styles.tileLabel}>{label}</AppText>
            </Press>
          ))}
        </View>
      </Card>
    </View>
  )
}

const styles = StyleSheet.create({
  cards: { paddingVertical: w1(12), paddingHorizontal: pageMargin, gap: w1(10) },
  top: { borderRadius: radius.card, overflow: 'hidden' },
  person: { ...common.row, gap: w1(12), padding: w1(14) },
  white: { color: colors.onMain },
  upgrade: { ...common.row, height: w1(38), paddingHorizontal: w1(16), backgroundColor: centreColors.night },
  dot: { width: w1(8), height: w1(8), borderRadius: radius.pill, backgroundColor: colors.badge },
  tiles: { flexDirection: 'row', paddingVertical: w1(12), paddingHorizontal: w1(4) },
  tile: { flex: 1, alignItems: 'center', gap: w1(6) },
  tileIcon: { padding: w1(8), borderRadius: radius.card },
  tileLabel: { ...type.note, fontSize: 11 },
})
