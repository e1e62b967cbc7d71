import Award from 'lucide-react-native/icons/award'
import BadgeCheck from 'lucide-react-native/icons/badge-check'
import BookOpen from 'lucide-react-native/icons/book-open'
import BriefcaseBusiness from 'lucide-react-native/icons/briefcase-business'
import Building2 from 'lucide-react-native/icons/building-2'
import ChartPie from 'lucide-react-native/icons/chart-pie'
import CircleArrowUp from 'lucide-react-native/icons/circle-arrow-up'
import ClipboardList from 'lucide-react-native/icons/clipboard-list'
import Coins from 'lucide-react-native/icons/coins'
import FileSignature from 'lucide-react-native/icons/file-pen-line'
import FolderOpen from 'lucide-react-native/icons/folder-open'
import GraduationCap from 'lucide-react-native/icons/graduation-cap'
import Handshake from 'lucide-react-native/icons/handshake'
import Headset from 'lucide-react-native/icons/headset'
import Images from 'lucide-react-native/icons/images'
import LayoutDashboard from 'lucide-react-native/icons/layout-dashboard'
import MapPin from 'lucide-react-native/icons/map-pin'
import Package from 'lucide-react-native/icons/package'
import Power from 'lucide-react-native/icons/power'
import ReceiptText from 'lucide-react-native/icons/receipt-text'
import RefreshCcw from 'lucide-react-native/icons/refresh-ccw'
import ScanLine from 'lucide-react-native/icons/scan-line'
import Search from 'lucide-react-native/icons/search'
import ShoppingBag from 'lucide-react-native/icons/shopping-bag'
import Sparkles from 'lucide-react-native/icons/sparkles'
import Store from 'lucide-react-native/icons/store'
import Ticket from 'lucide-react-native/icons/ticket'
import TicketPercent from 'lucide-react-native/icons/ticket-percent'
import Truck from 'lucide-react-native/icons/truck'
import UserRoundPlus from 'lucide-react-native/icons/user-round-plus'
import UsersRound from 'lucide-react-native/icons/users-round'
import Video from 'lucide-react-native/icons/video'
import type { MerchantMemberRole } from '../../core/types/workbench'
import { type GridEntry, iconColors } from './gridEntry'

/** The functions of an enterprise, in the order of the flags in `storeRows.ts`. */
export const MINE_STORN: GridEntry[] = [
  { name: '直播短视频', key: 'StartLive', icon: Video, tint: iconColors.red },
  { name: '商品管理', key: 'GroupGoodsManagement', icon: ShoppingBag, tint: iconColors.orange },
  { name: '订单管理', key: 'MerchantOrderManager', icon: ClipboardList, tint: iconColors.blue },
  { name: '货源管理', key: 'MerchantsChannelSourceManagement', icon: Package, tint: iconColors.green },
  {
    name: '代理申请',
    key: 'MerchantsChannelPendingNotice',
    options: { jumpTabName: 'MerchantsChannelApplicationAgency' },
    icon: Handshake,
    tint: iconColors.violet,
  },
  { name: '业务团队', key: 'BusinessTeamHome', icon: UsersRound, tint: iconColors.blue },
  { name: '资料库', key: 'FolderIndex', icon: FolderOpen, tint: iconColors.orange },
  { name: '发布动态', key: 'MerchantNewsAdd', icon: Sparkles, tint: iconColors.green },
  { name: '企业展示', key: 'MerchantNewsManager', icon: Images, tint: iconColors.violet },
  {
    name: '企业信息',
    key: 'MerchantInfoAuditEdit',
    icon: Building2,
    tint: iconColors.blue,
    redType: 'circle',
  },
  { name: '运费模板', key: 'FreightList', icon: Truck, tint: iconColors.green },
  { name: '企业管理', key: 'MineMerchantManage', icon: LayoutDashboard, tint: iconColors.orange },
]
export const OFFICIAL_STORN: GridEntry[] = [
  { name: '企业展示', key: 'MerchantNewsManager', icon: Images, tint: iconColors.violet },
  { name: '发布动态', key: 'MerchantNewsAdd', icon: Sparkles, tint: iconColors.green },
  {
    name: '企业信息',
    key: 'MerchantInfoAuditEdit',
    icon: Building2,
    tint: iconColors.blue,
    redType: 'circle',
  },
  { name: '企业管理', key: 'MineMerchantManage', icon: LayoutDashboard, tint: iconColors.orange },
]

const income: GridEntry = { name: '推广收益', key: 'PromoterEarnings', icon: Coins, tint: iconColors.orange }
const bills: GridEntry = {
  name: '推广账单',
  key: 'MinePromoterRecord',
  icon: ReceiptText,
  tint: iconColors.blue,
}

export const MINE_SPREAD: GridEntry[] = [
  { name: '推广管理', key: 'MinePromoter', icon: ChartPie, tint: iconColors.violet },
  income,
  bills,
  { name: '代理团队', key: 'MinePromoterTeam', icon: UsersRound, tint: iconColors.green },
]
export const MINW_SPREAD_NO: GridEntry[] = [
  income,
  bills,
  { name: '申请推广员', key: 'MinePromoterApply', icon: UserRoundPlus, tint: iconColors.green },
]

/** In the order of the flags `renew`, `service`, `search`, `protocal`, `ticket`, `checkout`. */
export const HELP_CENTER: GridEntry[] = [
  { name: '企业续费', key: 'MerchantRenew', icon: RefreshCcw, tint: iconColors.blue, redType: 'custom' },
  { name: '客服中心', key: 'ServiceIndex', icon: Headset, tint: iconColors.green },
  { name: '企业搜索', key: 'MerchantRecommendSearch', icon: Search, tint: iconColors.orange },
  { name: '合同协议', key: 'PersonalProtocolSign', icon: FileSignature, tint: iconColors.violet },
  { name: '充值券', key: 'PromoterCoupons', icon: Ticket, tint: iconColors.red },
  { name: '企业注销', key: 'LogoutMerchant', icon: Power, tint: iconColors.red },
]

/** In the order of the flags `product`, `staffing`, `recommend`. */
export const INFO_MARKET: GridEntry[] = [
  { name: '货源广场', key: 'GroupCommanderSourcePlaza', icon: Store, tint: iconColors.green },
  {
    name: '企业招聘',
    key: 'HomeMerchantNewsPage',
    options: { type: 'recruit' },
    icon: BriefcaseBusiness,
    tint: iconColors.blue,
  },
  { name: '企业标杆', key: 'RecommendMerchant', icon: Award, tint: iconColors.orange },
]

export const SOLUTE_WAY: GridEntry[] = [
  { name: '企业升级', key: 'MerchantUpgrade', icon: CircleArrowUp, tint: iconColors.blue },
  { name: '增值服务', key: 'MerchantAddServices', icon: Sparkles, tint: iconColors.violet },
  { name: '续费升级', key: 'MerchantUpgradeRenew', icon: CircleArrowUp, tint: iconColors.orange },
]

export const ASSIST_OPTION: GridEntry[] = [
  { name: '优惠券', key: 'MineCouponManager', icon: TicketPercent, tint: iconColors.red },
  { name: '收货地址', key: 'MineAddress', icon: MapPin, tint: iconColors.blue },
  { name: '认证中心', key: 'MineAuthc', icon: BadgeCheck, tint: iconColors.green },
  { name: '使用手册', key: 'Help', icon: BookOpen, tint: iconColors.orange },
]
/** The second entry is for those who write off vouchers. */
export const ASSIST_STUDY: GridEntry[] = [
  { name: '学习园地', key: 'MineLearningGarden', icon: GraduationCap, tint: iconColors.violet },
  { name: '券码核销', key: 'Scan', options: { type: 1 }, icon: ScanLine, tint: iconColors.blue },
]

export const MERCHANT_ROLE_TEXT: Record<MerchantMemberRole, string> = {
  merchant_owner: '企业主',
  clerk_owner: '管理层',
  clerk_manager: '事业合伙人',
  clerk_normal: '共享合伙人',
}
