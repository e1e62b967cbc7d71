import AppleIcon from 'lucide-react-native/icons/apple'
import LicenceIcon from 'lucide-react-native/icons/briefcase-business'
import CardIcon from 'lucide-react-native/icons/id-card'
import PhoneIcon from 'lucide-react-native/icons/smartphone'
import { Card, FormPage } from '../../component/form/FormPage'
import { LoginGate } from '../../component/states/LoginGate'
import { colors } from '../../component/theme'
import { certificationCalls } from '../../core/calls/certification'
import { service } from '../../core/service'
import { d } from '../../core/state'
import type { CertRecord } from '../../core/types/certification'
import { BaseScreen } from '../../shell/BaseScreen'
import { CertRow } from './CertRow'
import { certStatus, isPhoneCertified } from './certStatus'
import { WechatMark } from './WechatMark'

type Type = 'phone' | 'idCard' | 'license'

const { authcCertFind } = service(certificationCalls)

/** The certification centre. */
export default class MineAuthc extends BaseScreen<object, Partial<Record<Type, CertRecord>>> {
  state: Partial<Record<Type, CertRecord>> = {}

  componentDidMount() {
    if (d.user) this.load()
    this.listen('onLoginSuccess', this.load)
    this.listen('IdCardCertSuccess', this.loadSubmitted)
    this.listen('phoneChange', () => this.find('phone'))
    this.listen('phoneNoneChange', this.exitView)
  }

  private load = () => {
    this.find('phone')
    this.loadSubmitted()
  }

  private loadSubmitted = () => {
    this.find('idCard')
    this.find('license')
  }

  /** An answer without a record leaves the one that was held. */
  private async find(type: Type) {
    const { success, data } = await authcCertFind(null, type)
    const record = Array.isArray(data) ? data[0] : data
    if (success && record) this.setState({ [type]: record })
  }

  private openPhone = () => {
    if (isPhoneCertified(this.state.phone, d.user))
      this.openViewAuto('MineAuthcPhoneComplete', { phoneNum: d.user?.phone })
    else this.openViewAuto('MineAuthcPhone')
  }

  private page = () => {
    const { idCard, license } = this.state
    return (
      <FormPage back={this.getBackView()} title="认证中心">
        <Card>
          <CertRow
            icon={PhoneIcon}
            color={colors.main}
            label="手机认证"
            note="用于登录和找回密码"
            onPress={this.openPhone}
          />
          <CertRow
            icon={CardIcon}
            color="#7A5AF8"
            label="实名认证"
            note="提现和绑定银行卡前需要完成"
            status={certStatus(idCard)}
            onPress={() => this.openView('AuthcIdentityCard')}
          />
          <CertRow
            icon={LicenceIcon}
            color={colors.warning}
            label="资质认证"
            note="营业执照、经营者和收款授权"
            status={certStatus(license)}
            onPress={() => this.openView('AuthcPromoterIdentity')}
          />
        </Card>
        <Card>
          <CertRow
            icon={WechatMark}
            color="#07C160"
            label="微信"
            note="绑定后可用微信登录"
            onPress={() => this.openView('MineAuthcWechat')}
          />
          <CertRow
            icon={AppleIcon}
            color={colors.title}
            label="Apple ID"
            note="绑定后可用 Apple ID 登录"
            onPress={() => this.openView('MineAuthcApple', { callback: () => undefined })}
          />
        </Card>
      </FormPage>
    )
  }

  renderContentView() {
    return <LoginGate view={this.page} />
  }
}
