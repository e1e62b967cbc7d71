import { BUSINESS } from '../core/config'
import type { MessageTotals } from '../core/types/counters'

export type TabIconName = 'home' | 'message' | 'mine' | 'card' | 'work'

export interface TabRow {
  name: string
  label: string
  icon: TabIconName
}

const SHOPPING_TABS: TabRow[] = [
  { name: 'MainHome', label: '首页', icon: 'home' },
  { name: 'IMSessionList', label: '消息', icon: 'message' },
  { name: 'MainMine', label: '我的', icon: 'mine' },
]

const BUSINESS_TABS: TabRow[] = [
  { name: 'MyBusinessCardList', label: '名片', icon: 'card' },
  { name: 'IMSessionList', label: '消息', icon: 'message' },
  { name: 'MainMine', label: '工作台', icon: 'work' },
]

export const tabsOf = (mode: string | null): TabRow[] => (mode === BUSINESS ? BUSINESS_TABS : SHOPPING_TABS)

/** The counter whose badge each tab shows, by the tab's position: the same in both modes. */
export const TAB_BADGES: { event: keyof MessageTotals; type: 'circle' | 'number' }[] = [
  { event: 'msgCenter_clerkAllCount', type: 'circle' },
  { event: 'msgCenter_allMsgCount', type: 'number' },
  { event: 'msgCenter_unread_bMainMineTab', type: 'circle' },
]
