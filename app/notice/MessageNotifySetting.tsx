import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { Card, FormPage } from '../component/form/FormPage'
import { SwitchRow } from '../component/form/SwitchRow'
import { ListCell } from '../component/lists/ListCell'
import { w1 } from '../component/screenScale'
import { EmptyView } from '../component/states/EmptyView'
import { emptyTypes } from '../component/states/emptyTypes'
import { AppText } from '../component/text/AppText'
import { colors, type } from '../component/theme'
import { whyFailed } from '../core/answer'
import { APP_NAME_STRING } from '../core/appConstants'
import { useAppState, useListenToHost, useMount } from '../core/hooks/lifetime'
import { useLoading } from '../core/hooks/useLoading'
import { updateMsgSetting } from '../core/im'
import { NotificationsUtilsModule, OpenSettings } from '../core/native/notifications'
import { service } from '../core/service'
import { toast } from '../core/toast'
import type { MessageTypeSetting } from '../core/types/messages'
import { noticeCalls } from './calls'

const { messageTypeList, messageTypeStatusSet } = service(noticeCalls)

const HINT = `系统通知被关闭，你将不会接收到来自${APP_NAME_STRING}的消息通知，如需开启，请去【设置】-【通知】 - ${APP_NAME_STRING}开启“允许通知”`

const LABELS = { true: '已开启', false: '已关闭 去开启' }

const askSystem = () => NotificationsUtilsModule.NativeMethod('getNotification', '')

/** Settings for notifications: whether the phone allows them, and which kinds of messages the user wants. */
export default function MessageNotifySetting() {
  /** Undefined after they could not be loaded. */
  const [settings, setSettings] = useState<MessageTypeSetting[] | undefined>([])
  /** Undefined until the phone has told it, which up to Android 12 it may never do. */
  const [isAllowed, setAllowed] = useState<'true' | 'false'>()
  const { status, during } = useLoading()

  const load = async () => {
    const answer = await during(messageTypeList({}))
    setSettings(answer.success ? answer.data : undefined)
    if (!answer.success) toast('获取消息类型失败')
  }

  useListenToHost('SystemMsgStatusReturn', text => {
    if (text === 'true' || text === 'false') setAllowed(text)
  })
  useAppState('active', askSystem)
  useMount(() => {
    askSystem()
    load()
    updateMsgSetting()
  })

  const show = (setting: MessageTypeSetting) =>
    setSettings(now => now?.map(one => (one.type === setting.type ? setting : one)))

  const turn = async (before: MessageTypeSetting, next: 0 | 1) => {
    show({ ...before, status: next })
    const { success, message } = await during(messageTypeStatusSet({ type: before.type, status: next }))
    toast((next ? '打开' : '关闭') + (success ? '成功' : `失败，${whyFailed(message)}`))
    if (success) updateMsgSetting()
    else show(before)
  }

  return (
    <FormPage title="系统通知" back status={status}>
      <AppText style={styles.note}>推送消息</AppText>
      <Card>
        <ListCell
          title="接收推送通知"
          arrowLabel={isAllowed && LABELS[isAllowed]}
          padding={w1(16)}
          fontSize={14}
          onPress={() => OpenSettings.openMsgSettings(() => {})}
        />
      </Card>
      <AppText style={[styles.note, styles.hint]}>{HINT}</AppText>
      <AppText style={styles.note}>接收的消息类型</AppText>
      <Card>
        {settings ? (
          settings.map(setting => (
            <SwitchRow
              key={setting.type}
              title={setting.typeName}
              state={setting.status}
              onChange={next => turn(setting, next)}
            />
          ))
        ) : (
          <EmptyView emptyType={emptyTypes.ERROR_NETWORK} height={w1(240)} callBack={load} />
        )}
      </Card>
    </FormPage>
  )
}

const styles = StyleSheet.create({
  note: { ...type.note, marginHorizontal: w1(4), color: colors.muted },
  hint: { marginBottom: w1(8), color: colors.hint },
})
