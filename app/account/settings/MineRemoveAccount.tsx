import { useRef, useState } from 'react'
import { FormPage } from '../../component/form/FormPage'
import { logout } from '../../core/account/logout'
import { wechatLoginParams } from '../../core/account/wechatLogin'
import type { Answer } from '../../core/call'
import { accountCalls } from '../../core/calls/accounts'
import { useLoading } from '../../core/hooks/useLoading'
import { useScreen } from '../../core/hooks/useScreen'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { AlertDialog } from '../../core/utils/alerts'
import { askWechat } from '../login/askWechat'
import { leaveToLogin } from './leaveToLogin'
import { RemovalByPhone } from './RemovalByPhone'
import { RemovalByWechat } from './RemovalByWechat'
import { RemovalRules } from './RemovalRules'

const { personalProfileDeleteApply, personalProfileDeleteApplyWechat } = service(accountCalls)

const confirm = (remove: () => void) =>
  AlertDialog('提示', '是否确定注销账号，注销不可逆，请谨慎操作', remove)

/** Removes the account for good: first the rules, then a proof that it is the user's. */
export default function MineRemoveAccount() {
  const { exitView } = useScreen()
  const { status, during } = useLoading()
  const [hasReadRules, setReadRules] = useState(false)
  const [proof, setProof] = useState<'phone' | 'wechat'>(d.user?.phone ? 'phone' : 'wechat')
  const [captcha, setCaptcha] = useState('')
  const isOpeningWechat = useRef(false)

  const remove = async (request: Promise<Answer<null>>) => {
    const { success, message } = await request
    if (!success) return toast(message)
    await logout(leaveToLogin(exitView))
    toast('账户已注销')
  }

  const removeByPhone = () => {
    if (!captcha) return toast('请输入验证码！')
    confirm(() => during(remove(personalProfileDeleteApply(captcha))))
  }

  const proveByWechat = async () => {
    isOpeningWechat.current = true
    const request = await during(wechatLoginParams())
    isOpeningWechat.current = false
    if (!request.success) return toast(request.message)
    // The page does not show as loading here: somebody may come back from WeChat without an answer.
    const code = await askWechat(request.data)
    if (code) during(remove(personalProfileDeleteApplyWechat(code)))
  }

  const removeByWechat = () => {
    if (!isOpeningWechat.current) confirm(proveByWechat)
  }

  const renderProof = () => {
    const { nickname = '', phone = '' } = d.user ?? {}
    if (proof === 'wechat') {
      return (
        <RemovalByWechat
          nickname={nickname}
          onRemove={removeByWechat}
          onOther={phone ? () => setProof('phone') : undefined}
        />
      )
    }
    return (
      <RemovalByPhone
        phone={phone}
        captcha={captcha}
        onCaptcha={setCaptcha}
        during={during}
        onRemove={removeByPhone}
        onOther={() => setProof('wechat')}
      />
    )
  }

  return (
    <FormPage back title="账户注销" status={status}>
      {hasReadRules ? renderProof() : <RemovalRules onApply={() => setReadRules(true)} />}
    </FormPage>
  )
}
