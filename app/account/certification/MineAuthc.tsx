import AppleIcon from 'lucide-react-native/icons/apple'
import LicenceIcon from 'lucide-react-native/icons/briefcase-business'
import CardIcon from 'lucide-react-native/icons/id-card'
import PhoneIcon from 'lucide-react-native/icons/smartphone'
import { Card, FormPage } from '../../component/form/FormPage'
import { gated } from '../../component/states/LoginGate'
import { colors } from '../../component/theme'
import { certificationCalls } from '../../core/calls/certification'
import { useListen, useMount } from '../../core/hooks/lifetime'
import { useFields } from '../../core/hooks/useFields'
import { useScreen } from '../../core/hooks/useScreen'
import { openView, openViewAuto } from '../../core/routing/open'
import { service } from '../../core/service'
import { d } from '../../core/state'
import type { CertRecord } from '../../core/types/certification'
import { CertRow } from './CertRow'
import { certStatus, isPhoneCertified } from './certStatus'
import { WechatMark } from './WechatMark'

const identityColor = '#7A5AF8'

type Type = 'phone' | 'idCard' | 'license'

const { authcCertFind } = service(certificationCalls)

/** The certification centre. */
export default gated(function MineAuthc() {
  const { exitView } = useScreen()
  /** Null after a failure: nobody knows the state. */
  const [records, change] = useFields<Partial<Record<Type, CertRecord | null>>>({})
  const { phone, idCard, license } = records

  /** Loads the record of one certification. An answer without a record keeps the former one. */
  const find = async (type: Type) => {
    const { success, data } = await authcCertFind(null, type)
    const record = Array.isArray(data) ? data[0] : data
    change({ [type]: success ? (record ?? records[type] ?? undefined) : null })
  }

  const loadSubmitted = () => {
    find('idCard')
    find('license')
  }
  useMount(() => find('phone'))
  useMount(loadSubmitted)
  useListen('IdCardCertSuccess', loadSubmitted)
  useListen('phoneChange', () => find('phone'))
  useListen('phoneNoneChange', exitView)

  /** What could not be loaded is asked for again meanwhile. */
  const open = (type: Type, name: 'AuthcIdentityCard' | 'AuthcPromoterIdentity') => () => {
    if (records[type] === null) find(type)
    openView(name)
  }
  const openPhone = () => {
    if (isPhoneCertified(phone, d.user)) openViewAuto('MineAuthcPhoneComplete', { phoneNum: d.user?.phone })
    else openViewAuto('MineAuthcPhone')
  }

  return (
    <FormPage back title="认证中心">
      <Card>
        <CertRow
          icon={PhoneIcon}
          color={colors.main}
          label="手机认证"
          note={`用于登录和找回密码${d.user?.phone ? '，可更换号码' : ''}`}
          onPress={openPhone}
        />
        <CertRow
          icon={CardIcon}
          color={identityColor}
          label="实名认证"
          note="大额提现前需要完成"
          status={idCard === null ? undefined : certStatus(idCard)}
          onPress={open('idCard', 'AuthcIdentityCard')}
        />
        <CertRow
          icon={LicenceIcon}
          color={colors.warning}
          label="资质认证"
          note="营业执照、经营者和收款授权"
          status={license === null ? undefined : certStatus(license)}
          onPress={open('license', 'AuthcPromoterIdentity')}
        />
      </Card>
      <Card>
        <CertRow
          icon={WechatMark}
          color={colors.wechat}
          label="微信"
          note="绑定后可用微信登录"
          onPress={() => openView('MineAuthcWechat')}
        />
        <CertRow
          icon={AppleIcon}
          color={colors.title}
          label="Apple ID"
          note="绑定后可用 Apple ID 登录"
          onPress={() => openView('MineAuthcApple')}
        />
      </Card>
    </FormPage>
  )
})
