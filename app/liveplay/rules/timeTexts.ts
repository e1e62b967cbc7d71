import { d } from '../../core/state'
import type { LiveChatroom } from '../../core/types/live'
import { twoDigits } from '../../core/utils/dates'

type Minutes = Pick<LiveChatroom, 'timePack' | 'liveDuration'>

export const UNLIMITED = -1

export const minutesText = (minutes: number): string =>
  minutes >= 60 ? `${(minutes / 60).toFixed(2)}小时` : `${minutes}分钟`

export const hasTimeLeft = ({ timePack, liveDuration = 0 }: Minutes): boolean =>
  timePack === UNLIMITED || timePack > liveDuration

export const timePackText = ({ timePack, liveDuration = 0 }: Minutes): string =>
  `当前您的直播时长总计${minutesText(timePack)}，已使用时长${minutesText(liveDuration)}，剩余时长${minutesText(timePack - liveDuration)}。`

/** The remaining broadcasting time. Empty if it is unlimited, and for kinds of enterprises that do not see it. */
export const remainingTimeBroadcastRoom = (room?: Minutes | null): string => {
  const kind = d.user?.merchantType
  if (!room || room.timePack === UNLIMITED || (kind !== 'merchant' && kind !== '365')) return ''
  return minutesText(Math.max(0, room.timePack - (room.liveDuration ?? 0)))
}

/** Formats seconds as "01:02:03". */
export const clockText = (seconds: number): string =>
  [seconds / 3600, (seconds / 60) % 60, seconds % 60].map(part => twoDigits(Math.floor(part))).join(':')
