import { AppState, StyleSheet } from 'react-native'
import { Card, FormPage } from '../component/form/FormPage'
import { SwitchRow } from '../component/form/SwitchRow'
import { ListCell } from '../component/lists/ListCell'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors, type } from '../component/theme'
import { APP_NAME_STRING } from '../core/appConstants'
import { updateMsgSetting } from '../core/im'
import { NotificationsUtilsModule, OpenSettings } from '../core/native/notifications'
import { service } from '../core/service'
import { toast } from '../core/toast'
import type { MessageTypeSetting } from '../core/types/messages'
import { BaseScreen } from '../shell/BaseScreen'
import { noticeCalls } from './calls'

const { messageTypeList, messageTypeStatusSet } = service(noticeCalls)

const HINT = `系统通知被关闭，你将不会接受到来自${APP_NAME_STRING}的消息通知，如需开启，请去【设置】-【通知】 - ${APP_NAME_STRING}开启“允许通知”`

const askSystem = () => NotificationsUtilsModule.NativeMethod('getNotification', '')

interface State {
  settings: MessageTypeSetting[]
  isAllowed: boolean
  status: 'loading' | 'content'
}

/** Whether the system allows notifications, and which kinds of messages the user wants. */
export default class MessageNotifySetting extends BaseScreen<object, State> {
  state: State = { settings: [], isAllowed: true, status: 'content' }

  componentDidMount() {
    this.listenToHost('SystemMsgStatusReturn', text => {
      if (text === 'true' || text === 'false') this.setState({ isAllowed: text === 'true' })
    })
    const foreground = AppState.addEventListener('change', state => state === 'active' && askSystem())
    this.hold(() => foreground.remove())
    askSystem()
    this.load()
    updateMsgSetting()
  }

  private async load() {
    this.setState({ status: 'loading' })
    const answer = await messageTypeList({})
    this.setState({ status: 'content', settings: answer.success ? answer.data : [] })
    if (!answer.success) toast('获取消息类型失败')
  }

  private show(setting: MessageTypeSetting) {
    this.setState(({ settings }) => ({
      settings: settings.map(one => (one.type === setting.type ? setting : one)),
    }))
  }

  private async turn(before: MessageTypeSetting, status: 0 | 1) {
    this.show({ ...before, status })
    this.setState({ status: 'loading' })
    const { success, message } = await messageTypeStatusSet({ type: before.type, status })
    toast((status ? '打开' : '关闭') + (success ? '成功' : `失败，${message}`))
    this.setState({ status: 'content' })
    if (success) updateMsgSetting()
    else this.show(before)
  }

  renderContentView() {
    const { settings, isAllowed, status } = this.state
    return (
      <FormPage title="系统通知" back={this.getBackView()} status={status}>
        <AppText style={styles.note}>推送消息</AppText>
        <Card>
          <ListCell
            title="接受推送通知"
            arrowLabel={isAllowed ? '已开启' : '已关闭 去开启'}
            padding={w1(16)}
            fontSize={14}
            onPress={() => OpenSettings.openMsgSettings(() => {})}
          />
        </Card>
        <AppText style={[styles.note, styles.hint]}>{HINT}</AppText>
        <AppText style={styles.note}>接受的消息类型</AppText>
        <Card>
          {settings.map(setting => (
            <SwitchRow
              key={setting.type}
              title={setting.typeName}
              state={setting.status}
              onChange={next => this.turn(setting, next)}
            />
          ))}
        </Card>
      </FormPage>
    )
  }
}

const styles = StyleSheet.create({
  note: { ...type.note, marginHorizontal: w1(4), color: colors.muted },
  hint: { marginBottom: w1(8), color: colors.hint },
})
