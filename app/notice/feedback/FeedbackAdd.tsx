import { deviceName } from 'expo-device'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { Card, FormPage } from '../../component/form/FormPage'
import { AppTextInput } from '../../component/inputs/AppTextInput'
import { CountedTextInput } from '../../component/inputs/CountedTextInput'
import { PageFoot } from '../../component/layout/Page'
import { MediaGridEditor } from '../../component/media/MediaGridEditor'
import { fittedFont, w1 } from '../../component/screenScale'
import { FilterTagGrid } from '../../component/tabs/FilterTagChip'
import { AppText } from '../../component/text/AppText'
import { type } from '../../component/theme'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { BaseScreen } from '../../shell/BaseScreen'
import { type FeedbackType, feedbackCalls } from './calls'

const { feedbackTypes, post_back_add } = service(feedbackCalls)

interface State {
  typeList: FeedbackType[]
  /** 0 while none is chosen. */
  feedTypeId: number
  intro: string
  /** The addresses of the screenshots. */
  listBg: string[]
  phone: string
  status: 'init' | 'loading' | 'content' | 'error'
}

/** The form for a feedback to the customer service. */
export default class FeedbackAdd extends BaseScreen<object, State> {
  state: State = { typeList: [], feedTypeId: 0, intro: '', listBg: [], phone: '', status: 'init' }

  componentDidMount() {
    this.load()
  }

  private load = async () => {
    this.setState({ status: 'init' })
    const answer = await feedbackTypes()
    if (!answer.success) return this.setState({ status: 'error' })
    this.setState({ typeList: answer.data, feedTypeId: answer.data[0]?.id ?? 0, status: 'content' })
  }

  private submit = async () => {
    const { feedTypeId, intro, listBg, phone, status } = this.state
    if (!intro.trim()) return toast('请输入反馈内容')
    if (!feedTypeId || !d.user || status === 'loading') return
    this.setState({ status: 'loading' })
    const { success, message } = await post_back_add({
      content: intro,
      companyName: d.user.nickname,
      feedTypeId,
      ...(d.user.code && { promoterCode: d.user.code }),
      ...(phone && { phone }),
      ...(listBg.length > 0 && { url: JSON.stringify(listBg) }),
      ...(d.deviceVersion && { version: d.deviceVersion }),
      ...(deviceName && { deviceInfo: deviceName }),
    })
    this.setState({ status: 'content' })
    toast(success ? '提交成功，感谢您的反馈' : message)
    if (success) this.exitView()
  }

  renderContentView() {
    const { typeList, feedTypeId, listBg, phone, status } = this.state
    const foot = (
      <PageFoot>
        <BigButton label="提交" onPressLogin onPress={this.submit} />
      </PageFoot>
    )
    return (
      <FormPage title="意见反馈" back={this.getBackView()} status={status} onRetry={this.load} foot={foot}>
        <Card>
          <View style={styles.section}>
            <AppText style={type.strong}>问题反馈类型</AppText>
            <FilterTagGrid
              tags={typeList.map(one => ({ ...one, isYesShow: one.id === feedTypeId }))}
              onPress={({ id }) => this.setState({ feedTypeId: id })}
            />
          </View>
          <View style={styles.section}>
            <AppText style={type.strong}>反馈内容</AppText>
            <CountedTextInput
              maxLength={120}
              placeholderString="不能愉快的使用现有功能？上传相关页面截图能方便我们快速解决问题噢~"
              onPressChangeText={intro => this.setState({ intro })}
            />
            <MediaGridEditor
              data={listBg}
              size={3}
              off={w1(64)}
              mediaType="image"
              uploadPath="service/event"
              onSave={list => this.setState({ listBg: list })}
            />
          </View>
        </Card>
        <Card>
          <View style={styles.row}>
            <AppText style={type.body}>手机号码</AppText>
            <AppTextInput
              value={phone}
              maxLength={11}
              keyboardType="numeric"
              placeholder="请输入手机号(选填),便于我们与您联系噢"
              onChangeText={text => /^\d*$/.test(text) && this.setState({ phone: text })}
              style={styles.phone}
            />
          </View>
          <View style={styles.row}>
            <AppText style={type.body}>名称</AppText>
            <AppText style={type.body}>{d.user?.nickname}</AppText>
          </View>
        </Card>
      </FormPage>
    )
  }
}

const styles = StyleSheet.create({
  section: { gap: w1(12), padding: w1(16) },
  row: {
    height: w1(52),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: w1(16),
  },
  phone: { flex: 1, minWidth: 0, height: '100%', fontSize: fittedFont(13), textAlign: 'right' },
})
