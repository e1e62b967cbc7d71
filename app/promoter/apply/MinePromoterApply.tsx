import ScanLine from 'lucide-react-native/icons/scan-line'
import { BarButton } from '../../component/bars/BarButton'
import { BigButton } from '../../component/buttons/BigButton'
import { FormPage } from '../../component/form/FormPage'
import { InputRow, Note, Section } from '../../component/form/rows'
import { Divider } from '../../component/layout/Divider'
import { PageFoot } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { colors } from '../../component/theme'
import { profile } from '../../core/account/profile'
import { emit } from '../../core/events'
import { d } from '../../core/state'
import { LONG, toast } from '../../core/toast'
import { GatedScreen } from '../../shell/GatedScreen'
import { promoterApi } from '../promoterApi'
import { Waiting } from './Waiting'

export interface PromoterApplyParams {
  /** The inviter's code. With it the application is sent at once. */
  code?: string
  /** Who invited on the inviter's behalf. */
  fromId?: string
  scan?: boolean
}

interface State {
  status: 'content' | 'loading'
  name: string
  code: string
}

const isPromoter = () => d.user?.promoter === 1

/** The application to become a promoter under somebody's code. */
export default class MinePromoterApply extends GatedScreen<PromoterApplyParams, State> {
  state: State = { status: 'content', name: '', code: '' }
  private isFinished = false

  protected start() {
    this.listen('promoterAgree', this.finish)
    if (isPromoter()) {
      this.leave()
      toast('您已经是推广员！', LONG)
    } else if (this.params.code) this.apply(this.params.code)
  }

  private leave() {
    if (this.isFinished) return
    this.isFinished = true
    this.whenOnTop(() => (isPromoter() ? this.changeViewAuto('MinePromoter') : this.exitView()))
  }

  private finish = async () => {
    if (!(await this.latest(profile()))) return
    this.setState({ status: 'content' })
    this.leave()
  }

  private async apply(ownerCode: string, name?: string) {
    this.setState({ status: 'loading' })
    const answer = await promoterApi.biz_promoter_relation_add({
      ownerCode,
      name,
      fromId: this.params.fromId ?? '',
    })
    if (!answer.success) {
      this.setState({ status: 'content' })
      return toast(`提交申请失败${answer.message}`)
    }
    this.finish()
    toast('提交申请成功', LONG)
    emit('promoterApply')
  }

  private submit = () => {
    const { name, code } = this.state
    if (!name.trim()) return toast('请填写姓名!')
    if (!code) return toast('请填写邀请码!')
    this.apply(code, name.trim())
  }

  private renderForm() {
    const { name, code } = this.state
    return (
      <>
        <Section>
          <InputRow
            label="我的姓名"
            placeholder="填写我的姓名"
            maxLength={200}
            value={name}
            onChangeText={text => this.setState({ name: text })}
          />
          <Divider />
          <InputRow
            label="邀请码"
            placeholder="请填邀请码"
            maxLength={200}
            autoCapitalize="none"
            value={code}
            onChangeText={text => /^[a-z\d]*$/i.test(text) && this.setState({ code: text })}
          />
        </Section>
        <Note>邀请码是邀请人的推广号，也可以点右上角扫描对方的邀请二维码。</Note>
      </>
    )
  }

  renderContentView() {
    const isScanned = Boolean(this.params.code)
    const hasForm = !isScanned && !(d.user?.promoter > 0)
    const scan = (
      <BarButton guard={2000} label="扫一扫" onPress={() => this.openView('Scan', { inputType: 1 })}>
        <ScanLine size={w1(20)} color={colors.text} />
      </BarButton>
    )
    return (
      <FormPage
        back={this.getBackView()}
        title="推广员申请"
        right={scan}
        status={this.state.status}
        foot={
          hasForm && (
            <PageFoot>
              <BigButton label="提交申请" onPress={this.submit} />
            </PageFoot>
          )
        }
      >
        {hasForm && this.renderForm()}
        {isScanned && <Waiting text="推广员申请正在提交！" />}
        {!hasForm && !isScanned && <Waiting tick={w1(80)} text="您申请的推广人正在审核中，请耐心等待" />}
      </FormPage>
    )
  }
}
