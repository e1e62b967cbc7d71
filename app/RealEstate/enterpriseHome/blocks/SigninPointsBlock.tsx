import CalendarCheck from 'lucide-react-native/icons/calendar-check'
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { useChange, useEveryInView, useListen, useMount } from '../../../core/hooks/lifetime'
import { useLatest } from '../../../core/hooks/useLatest'
import { useReturn } from '../../../core/hooks/useReturn'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import { getNextDateTime } from '../../../core/utils/dates'
import { vipApi } from '../../../member/vipApi'

const DONE = '今日已签到，请明日再来'

/** The daily sign-in for points. Until the platform has answered, today's looks done. */
export function SigninPointsBlock({ storeCode, pulls }: { storeCode: string; pulls: number }) {
  const [canSignIn, setCanSignIn] = useState(false)
  /** When the next sign-in opens. */
  const [nextDay, setNextDay] = useState(0)
  const latestNextDay = useLatest(nextDay)
  const isSending = useRef(false)

  /** Resolves to whether today's sign-in is done. */
  const check = async () => {
    if (!d.user) return false
    const { success, data } = await vipApi.memberSigninCheckStatus({ storeCode, userCode: d.user.code })
    if (!success) {
      // Nobody loses his points over a lost answer: the platform refuses a second sign-in.
      setCanSignIn(now => now || !latestNextDay.current)
      return false
    }
    const isOpen = String(data) === '1'
    setCanSignIn(isOpen)
    setNextDay(isOpen ? 0 : getNextDateTime(1))
    return !isOpen
  }
  useMount(check)
  useChange(pulls, check)
  useListen('onLoginSuccess', check)
  // Goods lead to a further home of their enterprise, on which the user may have signed in.
  useReturn(check)
  useEveryInView(nextDay && !canSignIn ? 1000 : null, () => setCanSignIn(Date.now() >= nextDay))

  const signIn = async () => {
    if (!d.user || isSending.current) return
    isSending.current = true
    const { success, message } = await vipApi.memberSignin({ storeCode, userCode: d.user.code })
    // The sign-in may have arrived although its answer was lost, now or at the last try.
    const isDone = !success && (await check())
    isSending.current = false
    toast(isDone ? DONE : message)
    if (!success) return
    setCanSignIn(false)
    setNextDay(getNextDateTime(1))
  }

  const color = canSignIn ? colors.main : colors.hint
  return (
    <View style={styles.row}>
      <CalendarCheck size={w1(20)} color={color} />
      <AppText style={[styles.text, { color }]}>{canSignIn ? '签到领积分' : DONE}</AppText>
      <Press
        onPress={canSignIn ? signIn : null}
        hitSlop={w1(10)}
        style={[styles.pill, { backgroundColor: color }]}
      >
        <AppText style={styles.label}>{canSignIn ? '签到' : '已签到'}</AppText>
      </Press>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { height: w1(48), flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  text: { ...type.note, flex: 1 },
  pill: {
    width: w1(58),
    height: w1(24),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
  },
  label: { ...type.note, color: colors.onMain },
})
