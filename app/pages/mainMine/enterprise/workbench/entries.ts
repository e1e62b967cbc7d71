import Building2 from 'lucide-react-native/icons/building-2'
import ClipboardList from 'lucide-react-native/icons/clipboard-list'
import FileSignature from 'lucide-react-native/icons/file-pen-line'
import FolderOpen from 'lucide-react-native/icons/folder-open'
import Handshake from 'lucide-react-native/icons/handshake'
import Images from 'lucide-react-native/icons/images'
import Package from 'lucide-react-native/icons/package'
import QrCode from 'lucide-react-native/icons/qr-code'
import Radar from 'lucide-react-native/icons/radar'
import RefreshCcw from 'lucide-react-native/icons/refresh-ccw'
import ScanLine from 'lucide-react-native/icons/scan-line'
import ShoppingBag from 'lucide-react-native/icons/shopping-bag'
import Sparkles from 'lucide-react-native/icons/sparkles'
import Truck from 'lucide-react-native/icons/truck'
import UsersRound from 'lucide-react-native/icons/users-round'
import {
  hasProductSourceAgentPermission,
  hasRaderPermission,
  MERCHANT_STATUS_PASTDUE,
} from '../../../../core/merchantTypes'
import type { AuditedEnterprise } from '../../../../core/types/enterprise'
import type { RouteName } from '../../../../core/types/navigation'
import type { User } from '../../../../core/types/user'
import { type GridEntry, iconColors } from '../../gridEntry'
import { bothGates, checkMerchantCheckInStatus, type Gate, renewalGate, sourcesGate } from './gates'

/** A function of the enterprise's workbench. */
export interface Entry extends GridEntry {
  key: RouteName
  gate?: Gate
  /** A word in a red badge. */
  mark?: string
}

export interface Facts {
  record: AuditedEnterprise | null
  user: Pick<User, 'id' | 'merchantCode'> | null
  /** The main store's setting: with "0" its branches have no sources of their own. */
  branchSources?: string
  hasServices: boolean
  counts: { goods?: number; sources?: number; orders?: number; cardApplications?: number }
}

const present = (entries: (Entry | false)[]) => entries.filter(entry => entry !== false)

const mayHaveSources = ({ merchantType }: AuditedEnterprise, branchSources?: string) =>
  hasProductSourceAgentPermission(merchantType) && (merchantType !== 'branchStore' || branchSources !== '0')

/** The row of the main card. An expired enterprise still serves its paid orders. */
export const managementEntries = ({ record, branchSources, counts }: Facts): Entry[] => {
  if (!record || record.official === 1) return []
  const entries = present([
    {
      name: '商品管理',
      key: 'GroupGoodsManagement',
      icon: ShoppingBag,
      tint: iconColors.orange,
      gate: bothGates,
      redNum: counts.goods,
    },
    mayHaveSources(record, branchSources) && {
      name: '货源管理',
      key: 'MerchantsChannelSourceManagement',
      icon: Package,
      tint: iconColors.green,
      gate: sourcesGate,
      redNum: counts.sources,
    },
    {
      name: '券码核销',
      key: 'Scan',
      options: { type: 1 },
      icon: ScanLine,
      tint: iconColors.violet,
      gate: checkMerchantCheckInStatus,
    },
    {
      name: '订单管理',
      key: 'MerchantOrderManager',
      icon: ClipboardList,
      tint: iconColors.blue,
      gate: checkMerchantCheckInStatus,
      redNum: counts.orders,
    },
  ])
  return record.merchantType === 'channel'
    ? entries.map(entry => ({ ...entry, tint: iconColors.gold }))
    : entries
}

export const secondaryEntries = ({ record, user, counts }: Facts): Entry[] => {
  const trades = record?.official !== 1
  const merchantCode = user?.merchantCode
  const gate = bothGates
  return present([
    trades && {
      name: '代理管理',
      key: 'MerchantsChannelCooperator',
      icon: Handshake,
      tint: iconColors.violet,
      gate,
    },
    trades && {
      name: '业务团队',
      key: 'TeamManageIndex',
      options: { merchantInfo: record },
      icon: UsersRound,
      tint: iconColors.blue,
      gate,
      redNum: counts.cardApplications,
      redType: 'circle',
    },
    trades && { name: '资料库', key: 'FolderIndex', icon: FolderOpen, tint: iconColors.orange, gate },
    {
      name: '企业展示',
      key: 'MerchantNewsManager',
      options: { code: merchantCode },
      icon: Images,
      tint: iconColors.green,
      gate,
    },
    trades && { name: '运费模板', key: 'FreightList', icon: Truck, tint: iconColors.green, gate },
    {
      name: '企业信息',
      key: 'MerchantInfoAuditEdit',
      icon: Building2,
      tint: iconColors.blue,
      mark: record?.dataStatus === 0 ? '未完善' : undefined,
    },
    hasRaderPermission(record?.merchantType) && {
      name: '人脉雷达',
      key: 'CustomerData',
      options: { merchantCode },
      icon: Radar,
      tint: iconColors.red,
      gate,
    },
    trades && {
      name: '订单核销码',
      key: 'EnterpriseQrCode',
      options: {
        userId: user?.id,
        merchantCode,
        routerKey: '订单核销码',
        subText: '用户扫一扫订单核销二维码',
      },
      icon: QrCode,
      tint: iconColors.violet,
    },
  ])
}

export const otherEntries = ({ record, hasServices }: Facts): Entry[] => {
  if (record?.official === 1) return []
  const mark = record?.merchantTypeStatus === MERCHANT_STATUS_PASTDUE ? '续费' : undefined
  return present([
    {
      name: '入驻续费',
      key: 'MerchantRenew',
      icon: RefreshCcw,
      tint: iconColors.blue,
      gate: renewalGate,
      mark,
    },
    { name: '合同协议', key: 'PersonalProtocolSign', icon: FileSignature, tint: iconColors.violet },
    hasServices && {
      name: '增值服务',
      key: 'MerchantAddServices',
      icon: Sparkles,
      tint: iconColors.orange,
      gate: bothGates,
      mark: 'new',
    },
  ])
}
