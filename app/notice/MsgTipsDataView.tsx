import { useState } from 'react'
import { View } from 'react-native'
import { FormPage } from '../component/form/FormPage'
import { AppText } from '../component/text/AppText'
import { type } from '../component/theme'
import { messageCalls } from '../core/calls/messages'
import { useMount } from '../core/hooks/lifetime'
import { useScreen } from '../core/hooks/useScreen'
import { PersonalMsgTipsDataAnnotation } from '../core/messageCenter/counters'
import { service } from '../core/service'
import { d } from '../core/state'
import type { MessageCounters } from '../core/types/counters'

const { messageUnReadCountTips } = service(messageCalls)

const TOTALS = [
  ['IM聊天消息总未读', 'allMessageCount'],
  ['商家后台管理-商品管理红点', 'msgCenter_eventMgrAllCount'],
  ['商家后台管理-货源管理红点', 'msgCenter_productMgrAllCount'],
  ['商家后台管理-订单管理红点', 'msgCenter_orderBusinessAllCount'],
  ['工作台-订单管理红点', 'msgCenter_orderUserAllCount'],
  ['名片tab页红点', 'msgCenter_clerkAllCount'],
  ['APP消息tab页未读', 'msgCenter_allMsgCount'],
  ['APP工作台tab页红点', 'msgCenter_unread_bMainMineTab'],
] as const

/** For developers: all unread counters as saved on the phone, beside those of the platform. */
export default function MsgTipsDataView() {
  const { latest } = useScreen()
  const [apiData, setApiData] = useState<Partial<MessageCounters>>({})
  useMount(async () => {
    const answer = d.user && (await latest(messageUnReadCountTips()))
    if (answer?.success) setApiData(answer.data)
  })
  return (
    <FormPage title="红点数据" back>
      {PersonalMsgTipsDataAnnotation.map(({ key, name }) => (
        <View key={key}>
          <AppText style={type.strong}>{`（${name}）`}</AppText>
          <AppText style={type.body}>{`${key}:${d.personalMsgTipsData[key] ?? ''}`}</AppText>
          <AppText style={type.body}>{`apiData:${apiData[key] ?? ''}`}</AppText>
        </View>
      ))}
      {TOTALS.map(([name, key]) => (
        <AppText key={key} style={type.body}>{`（${name}）${key}:${d[key] ?? ''}`}</AppText>
      ))}
    </FormPage>
  )
}
