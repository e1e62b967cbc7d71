import Receipt from 'lucide-react-native/icons/receipt'
import RotateCcw from 'lucide-react-native/icons/rotate-ccw'
import ShieldCheck from 'lucide-react-native/icons/shield-check'
import Truck from 'lucide-react-native/icons/truck'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { Card, FormPage } from '../../component/form/FormPage'
import { MenuRow } from '../../component/form/MenuRow'
import { StrokeArrowIcon } from '../../component/icons'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { BaseScreen } from '../../shell/BaseScreen'
import { TintedIcon } from '../IconRow'
import type { HelpQuestion, HelpRole } from './calls'
import { asEnterprise } from './checkInGate'
import { HelpQuestionRow, openQuestion } from './HelpQuestionRow'
import { helpCenterApi } from './helpCenterApi'

const SHORTCUTS = [
  { label: '订单售后', Icon: RotateCcw, color: colors.main },
  { label: '物流催单', Icon: Truck, color: colors.warning },
  { label: '发票服务', Icon: Receipt, color: colors.price },
  { label: '账号申诉', Icon: ShieldCheck, color: colors.success },
]

interface State {
  role: HelpRole
  questions: HelpQuestion[]
  status: 'loading' | 'content'
}

/** The help centre's home for one role. */
export default class ServiceCore extends BaseScreen<{ type?: HelpRole }, State> {
  state: State = { role: this.params.type ?? 0, questions: [], status: 'loading' }

  componentDidMount() {
    this.load(this.state.role)
  }

  private async load(role: HelpRole) {
    this.setState({ role, questions: [], status: 'loading' })
    const answer = await this.latest(helpCenterApi.getDataByRoleNoLimit({ role, userId: d.user?.id }))
    if (answer) this.setState({ questions: answer.success ? answer.data : [], status: 'content' })
  }

  private switchRole = () => (this.state.role ? this.load(0) : asEnterprise(() => this.load(1)))

  private takeShortcut = (number: number) => {
    if (number) toast('正在开发中')
    else if (!d.user) this.openView('Login')
    else if (!this.state.role)
      this.openView('CustomerOrderManagerIssueTab', { tabName: 'CustomerOrderManagerIssueTab' })
    else
      asEnterprise(() =>
        this.openView('MerchantOrderManager', { jumpTabName: 'MerchantOrderManagerIssueTab' }),
      )
  }

  renderContentView() {
    const { role, questions, status } = this.state
    return (
      <FormPage
        title={role ? '企业帮助' : '用户帮助'}
        back={this.getBackView()}
        right={this.getPressView('切换身份', this.switchRole)}
        status={status}
        onRefresh={() => this.load(role)}
      >
        <Card>
          <View style={styles.shortcuts}>
            {SHORTCUTS.map(({ label, ...icon }, number) => (
              <Press key={label} onPress={() => this.takeShortcut(number)} style={styles.shortcut}>
                <TintedIcon {...icon} />
                <AppText style={type.note}>{label}</AppText>
              </Press>
            ))}
          </View>
        </Card>
        <Card>
          <View style={styles.heading}>
            <AppText style={type.title}>常见问题</AppText>
            <Press hitSlop={8} onPress={() => this.openView('HelpCenterHome', { role })} style={styles.more}>
              <AppText style={styles.link}>更多同类问题</AppText>
              <StrokeArrowIcon stroke={colors.main} />
            </Press>
          </View>
          {questions.map(question => (
            <HelpQuestionRow key={question.id} data={question} onPress={() => openQuestion(question, role)} />
          ))}
        </Card>
        <Card>
          <MenuRow title="联系客服" onPress={() => this.openView('CustomerServicePage')} />
          <MenuRow title="意见反馈" onPress={() => this.openView(d.user ? 'FeedbackAdd' : 'Login')} />
          <MenuRow title="我的反馈" onPress={() => this.openView(d.user ? 'FeedbackList' : 'Login')} />
        </Card>
      </FormPage>
    )
  }
}

const styles = StyleSheet.create({
  shortcuts: { flexDirection: 'row', paddingVertical: w1(16) },
  shortcut: { flex: 1, alignItems: 'center', gap: w1(8) },
  heading: {
    height: w1(48),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: w1(16),
  },
  more: { flexDirection: 'row', alignItems: 'center', gap: w1(6) },
  link: { ...type.note, color: colors.main },
})
