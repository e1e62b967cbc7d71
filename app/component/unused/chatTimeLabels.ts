/*
 * Turns timestamps into short labels and native chat records into the shape that the message list
 * uses. The kind names it gives out are the link between both: a time label is itself a message of
 * kind `Time`. Nothing is stored, but labels depend on the clock at the moment of the call.
 */
import { DAY } from '../../core/utils/dates'
import { jsonParse } from '../../core/utils/json'

/** Tokens: y year, M month, d day, h hour, m minute, s second, q quarter, S milliseconds. Doubled ones have two digits. */
const formatted = (date: Date, pattern: string) => {
  // Counts from 0, hence the 1 added for `M`; for the quarter, May is 4 and floor(7 / 3) gives 2.
  const month = date.getMonth()
  const parts: Record<string, number> = {
    M: month + 1,
    d: date.getDate(),
    h: date.getHours(),
    m: date.getMinutes(),
    s: date.getSeconds(),
    q: Math.floor((month + 3) / 3),
    S: date.getMilliseconds(),
  }
  // A run of one letter is one token. Years are cut from the right, so `yy` of 2024 is 24; the
  // others are padded, so `MM` in March is 03.
  return pattern.replace(/([yMdhmsqS])\1*/g, (token, letter) =>
    letter === 'y'
      ? String(date.getFullYear()).slice(-token.length)
      : String(parts[letter]).padStart(token.length > 1 ? 2 : 1, '0'),
  )
}

/** The days count the time that has passed, not the calendar. */
const getTimeStr = (timestamp: number | string, withTime = false): string => {
  const date = new Date(Number(timestamp))
  const age = Date.now() - date.getTime()
  // Times in the future and those over seven days old get the full date, whatever `withTime` says.
  if (age <= 0 || age > 7 * DAY) return formatted(date, 'yyyy-MM-dd hh:mm')
  const time = formatted(date, ' hh:mm')
  const label = (day: string, gap = '') => (withTime ? day + gap + time : day)
  // Less than a day can still cross midnight: 23:00 seen at 01:00 has another weekday and counts
  // as yesterday.
  if (age <= DAY) return date.getDay() === new Date().getDay() ? time : label('昨天')
  // 30 hours give yesterday, 60 hours the day before; from 72 hours on the weekday is named.
  if (age < 3 * DAY) return label(age <= 2 * DAY ? '昨天' : '前天', ' ')
  // `getDay` is 0 on Sunday, so the string starts with that day.
  return label(`星期${'日一二三四五六'[date.getDay()]}`)
}

const NATIVE_KINDS: Record<number, string> = { 1: 'Image', 2: 'Voice', 4: 'Location', 6: 'Flie' }
const RECORD_KINDS: Record<number, string> = {
  1: 'ProMessage',
  2: 'SystemMessage',
  3: 'Product',
  4: 'CustomerTrajectory',
  5: 'Activity',
}

type NativeMessage = Record<string, any>

const contentOf = ({ messageType, text, messageJson }: NativeMessage) => {
  // Only type 0 carries text; the others keep their `messageJson`, and an unknown type gets an
  // empty kind.
  if (Number(messageType) !== 0)
    return { messageType: NATIVE_KINDS[messageType] ?? '', text: '', messageJson }
  const record = jsonParse(text)
  // Text that holds no JSON object, a bare 42 for instance, is what somebody typed and stays as it
  // is.
  if (!record || typeof record !== 'object') return { messageType: 'Text', text, messageJson }
  return {
    messageType: RECORD_KINDS[record.messageType] ?? '',
    text: '',
    messageJson: JSON.stringify(record.messageData),
  }
}

const getRNMessage = (record: NativeMessage) => {
  const { messageId, from, isDeleted, isRemoteRead, isPlayed, playing, isMe, sendSuccess, userInfo } = record
  // Picks fields by name, so anything else in the native record is dropped.
  const copied = { messageId, from, isDeleted, isRemoteRead, isPlayed, playing, isMe, sendSuccess, userInfo }
  return { ...copied, session: record.sessionId, timestamp: String(record.timestamp), ...contentOf(record) }
}

export type ChatKitMessage = ReturnType<typeof getRNMessage>

export const chatTimeLabels = {
  getTimeStr,
  getTimeModel: (timestamp: number | string) => ({ messageType: 'Time', timestamp }),
  getRNMessage,
  getRNMessageArr: (list: NativeMessage[]): ChatKitMessage[] => list.map(getRNMessage),
}
