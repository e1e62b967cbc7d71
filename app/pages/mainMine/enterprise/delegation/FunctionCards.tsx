import type { LucideIcon } from 'lucide-react-native'
import ContactRound from 'lucide-react-native/icons/contact-round'
import PackageCheck from 'lucide-react-native/icons/package-check'
import RotateCcw from 'lucide-react-native/icons/rotate-ccw'
import TicketCheck from 'lucide-react-native/icons/ticket-check'
import Truck from 'lucide-react-native/icons/truck'
import UserRoundPlus from 'lucide-react-native/icons/user-round-plus'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../../component/buttons/Press'
import { Card } from '../../../../component/form/FormPage'
import { ChevronRightIcon } from '../../../../component/icons'
import { w1 } from '../../../../component/screenScale'
import { AppText } from '../../../../component/text/AppText'
import { colors, type } from '../../../../component/theme'
import type { Answer } from '../../../../core/call'
import { openView } from '../../../../core/routing/open'
import { withSign } from '../../../../core/routing/slowOpening'
import { startOpening } from '../../../../core/routing/startOpening'
import { toast } from '../../../../core/toast'
import type { Enterprise } from '../../../../core/types/enterprise'
import type { StorePageKey } from '../../../../order/list/orderPages'
import { ValueRow } from '../settings/ValueRow'
import { PermissionIcon } from './PermissionIconRow'
import { RIGHTS, type Right } from './permissions'

interface Props {
  rights: Right[]
  /** The code of the enterprise. All screens take it under this name where the user acts for its owner. */
  permissionCode: string
  /** The record of the enterprise; undefined until it has arrived. */
  details?: Enterprise
  loadDetails: () => Promise<Answer<Enterprise>>
  onInvite: () => void
}

const TITLES: Record<Right, string> = {
  sources: '货源管理',
  goods: '商品管理',
  orders: '订单管理',
  cards: '名片管理',
  news: '企业展示',
}

const ORDER_PAGES: [string, LucideIcon, StorePageKey][] = [
  ['待发货', Truck, 'orderManagerPayTab'],
  ['待核销', TicketCheck, 'orderManagerUnUsedTab'],
  ['待收货', PackageCheck, 'orderManagerUnTakeTab'],
  ['退款售后', RotateCcw, 'orderManagerIssueTab'],
]

function IconEntry({ label, icon: Icon, onPress }: { label: string; icon: LucideIcon; onPress: () => void }) {
  return (
    <Press guard={2000} onPress={onPress} style={styles.entry}>
      <Icon size={w1(24)} color={colors.text} strokeWidth={1.6} />
      <AppText style={type.note}>{label}</AppText>
    </Press>
  )
}

/** One card for each right, with the functions that it unlocks. */
export function FunctionCards({ rights, permissionCode, details, loadDetails, onInvite }: Props) {
  const row = (label: string, onPress: () => void, value?: string) => (
    <ValueRow key={label} label={label} value={value} onPress={onPress} />
  )
  /** For pages that need the record: a tap asks for it again if it has not arrived. */
  const openWith = async (what: Right, open: (record: Enterprise) => void) => {
    if (details) return open(details)
    const isWanted = startOpening(what)
    const { success, data, message } = await withSign(loadDetails(), isWanted)
    if (!isWanted(success)) return
    if (success) open(data)
    else toast(message)
  }
  const goods = { permissionData: details, permissionCode, showTitle: true }
  const entries: Record<Right, ReactNode[]> = {
    sources: [
      row('货源列表', () =>
        openView('MerchantsChannelSourceManagement', {
          isShowProductStatusMenus: true,
          permissionCode,
          merchantData: details,
        }),
      ),
    ],
    goods: [
      row('自卖商品', () => openView('PageSelfGoods', goods)),
      row('代理商品', () =>
        openWith('goods', permissionData => openView('PageAgentGoods', { ...goods, permissionData })),
      ),
    ],
    orders: [
      <View key="pages" style={styles.entries}>
        {ORDER_PAGES.map(([label, icon, permissionPageKey]) => (
          <IconEntry
            key={label}
            label={label}
            icon={icon}
            onPress={() => openView('OrderMerchantManagePage', { permissionPageKey, permissionCode })}
          />
        ))}
      </View>,
      row('券码核销', () => openView('Scan', { type: 1, permissionCode })),
    ],
    cards: [
      <View key="partners" style={styles.entries}>
        <IconEntry label="邀请合伙人" icon={UserRoundPlus} onPress={onInvite} />
        <IconEntry
          label="合伙人申请"
          icon={ContactRound}
          onPress={() => openView('MerchantClerkApplyList', { permissionCode, show: 'show' })}
        />
      </View>,
      row('旗下精英', () => openView('IMMerchantClerksManager', { permissionCode, showHead: true })),
    ],
    news: [
      row(
        '动态列表',
        () =>
          openWith('news', permissionData =>
            openView('MerchantNewsManager', { code: permissionCode, permissionData, type: 'all' }),
          ),
        '进入发布动态',
      ),
    ],
  }
  return RIGHTS.filter(right => rights.includes(right)).map(right => (
    <Card key={right}>
      <View style={styles.head}>
        <PermissionIcon right={right} />
        <AppText style={styles.title}>{TITLES[right]}</AppText>
        {right === 'orders' && (
          <Press
            guard={2000}
            onPress={() => openView('PermissionOrderFinish', { permissionCode })}
            style={styles.link}
          >
            <AppText style={styles.linkText}>完成订单</AppText>
            <ChevronRightIcon stroke={colors.hint} />
          </Press>
        )}
      </View>
      {entries[right]}
    </Card>
  ))
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: w1(8), height: w1(46), paddingHorizontal: w1(16) },
  title: { ...type.title, flex: 1 },
  link: { flexDirection: 'row', alignItems: 'center', gap: w1(8), height: '100%' },
  linkText: { ...type.note, color: colors.muted },
  entries: { flexDirection: 'row' },
  entry: { flex: 1, alignItems: 'center', gap: w1(6), paddingVertical: w1(14) },
})
