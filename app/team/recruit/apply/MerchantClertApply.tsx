import Phone from 'lucide-react-native/icons/phone'
import { View } from 'react-native'
import { BigButton } from '../../../component/buttons/BigButton'
import { Press } from '../../../component/buttons/Press'
import { TextButton } from '../../../component/buttons/TextButton'
import { FormPage } from '../../../component/form/FormPage'
import { PageFoot } from '../../../component/layout/Page'
import { LoginGate } from '../../../component/states/LoginGate'
import { colors } from '../../../component/theme'
import { cardEditCalls } from '../../../core/calls/cardHolder'
import { cardCalls } from '../../../core/calls/cards'
import { emit } from '../../../core/events'
import { dial } from '../../../core/routing/phone'
import { service } from '../../../core/service'
import { d, load, save } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { Enterprise } from '../../../core/types/enterprise'
import { AlertDialog } from '../../../core/utils/alerts'
import { BaseScreen } from '../../../shell/BaseScreen'
import { merchantInfo } from '../../api'
import { look } from '../../look'
import { applyApi } from '../api'
import { applyCheck } from '../calls'
import { ApplyFields } from './ApplyFields'
import { type ApplyForm, type ApplyParams, businessSkins, faultOf, formOf, requestOf } from './application'
import { EnterpriseRow } from './EnterpriseRow'

interface State {
  form: ApplyForm
  skins: string[]
  skinIndex: number
  merchant?: Enterprise
  /** What the form can be filled from: the user's last card, and the template that he saved. */
  lastCard?: ApplyForm
  template?: ApplyForm
}

const { getstyleall } = service(cardEditCalls)
const { clerk_mine_list } = service(cardCalls)

const NOTICES: Record<number, string> = {
  [applyCheck.partner]: '您已经是该企业合伙人，请勿重复申请！',
  [applyCheck.pending]: '您的名片正在申请中，请勿重复申请！',
}

/** Applies for a business card of an enterprise. */
export default class MerchantClertApply extends BaseScreen<ApplyParams, State> {
  state: State = {
    form: formOf({ position: this.params.isManage ? '企业管理' : '事业合伙人' }),
    skins: [],
    skinIndex: 0,
  }
  private hasStarted = false
  private isSending = false

  componentDidMount() {
    this.listen('user', this.start)
    this.start()
  }

  /** Runs once, as soon as somebody is signed in. */
  private start = () => {
    if (!d.user || this.hasStarted) return
    this.hasStarted = true
    this.setField('name', d.user.nickname ?? '')
    const code = this.params.data?.code
    if (code)
      Promise.all([this.check(code), this.loadEnterprise(code), this.loadSkins(), this.loadTemplates()])
  }

  private async check(code: string) {
    const answer = await this.latest(applyApi.clerk_apply_check(code), 'check')
    const notice = answer?.success && NOTICES[answer.data]
    if (notice) AlertDialog('提示', notice, this.exitView)
  }

  private async loadEnterprise(code: string) {
    const answer = await this.latest(merchantInfo(code), 'enterprise')
    if (answer?.success) this.setState({ merchant: answer.data })
  }

  private async loadSkins() {
    const answer = await this.latest(getstyleall(), 'skins')
    if (answer?.success) this.setState({ skins: businessSkins(answer.data ?? []) })
    else if (answer) toast(`获取背景图片失败，${answer.message}`)
  }

  private async loadTemplates() {
    await load('clerk_template')
    const saved = d.clerk_template
    if (saved) this.setState({ template: formOf({ ...saved, position: saved.role }) })
    const answer = await this.latest(clerk_mine_list(0, 100, ''), 'cards')
    const last = answer?.success && answer.data.filter(card => card.merchantCode !== 'temporary').at(-1)
    if (last) this.setState({ lastCard: formOf(last) })
  }

  private setField = (field: keyof ApplyForm, value: string) =>
    this.setState(({ form }) => ({ form: { ...form, [field]: value } }))

  private fill(form: ApplyForm) {
    this.setState({ form })
    toast('已帮您自动填写最近使用的名片模板，您可根据需要修改！')
  }

  private leave() {
    if (this.goBackKey) this.exitFrom(this.goBackKey)
    else this.exitView()
  }

  private saveTemplate = async () => {
    const { position: role, ...rest } = this.state.form
    await save('clerk_template', { ...rest, role })
    this.leave()
  }

  private submit = async () => {
    const { form, skins, skinIndex, merchant } = this.state
    const fault = this.params.data ? faultOf(form, d.user) : '暂无企业信息'
    if (fault) return toast(fault)
    if (this.isSending) return
    this.isSending = true
    const filled = { ...form, clerkskinUrl: skins[skinIndex] ?? '', addr: merchant?.addr }
    const { success, message } = await applyApi.clerk_apply(requestOf(filled, d.user, this.params))
    this.isSending = false
    if (!success) return toast(`提交失败,${message}`)
    emit('MerchantClerkEditContacts')
    this.leave()
    toast('提交名片申请成功！')
  }

  private renderForm = () => {
    const { merchant = this.params.data, lastCard, template, ...fields } = this.state
    const [phone] = merchant?.phone?.split(',') ?? []
    return (
      <FormPage
        title={this.params.isManage ? '编辑名片' : '申请名片'}
        back={this.getBackView()}
        right={lastCard && this.getPressView('导入模板', () => this.fill(lastCard))}
        foot={
          <PageFoot>
            <BigButton label="提交申请" onPress={this.submit} />
          </PageFoot>
        }
      >
        {merchant && (
          <EnterpriseRow merchant={merchant}>
            {Boolean(phone) && (
              <Press onPress={() => dial(phone)} hitSlop={12} accessibilityLabel="联系企业">
                <Phone size={20} color={colors.main} />
              </Press>
            )}
          </EnterpriseRow>
        )}
        <ApplyFields
          {...fields}
          ownPhone={d.user?.phone}
          ownHeadimg={d.user?.headimg}
          onChange={this.setField}
          onSkin={skinIndex => this.setState({ skinIndex })}
        />
        <View style={[look.row, { justifyContent: 'center' }]}>
          <TextButton label="保存为模板" onPress={this.saveTemplate} />
          {template && <TextButton label="使用已存模板" onPress={() => this.fill(template)} />}
        </View>
      </FormPage>
    )
  }

  render() {
    return <LoginGate view={this.renderForm} />
  }
}
