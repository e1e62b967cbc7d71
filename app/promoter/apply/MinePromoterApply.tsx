import ScanLine from 'lucide-react-native/icons/scan-line'
import { useRef, useState } from 'react'
import { BarButton } from '../../component/bars/BarButton'
import { BigButton } from '../../component/buttons/BigButton'
import { FormPage } from '../../component/form/FormPage'
import { InputRow, Link, Note, Section } from '../../component/form/rows'
import { Divider } from '../../component/layout/Divider'
import { PageFoot } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { gated } from '../../component/states/LoginGate'
import { colors } from '../../component/theme'
import { profile } from '../../core/account/profile'
import { whyFailed } from '../../core/answer'
import { link_promoterIntroduce } from '../../core/appConstants'
import { emit } from '../../core/events'
import { useListen, useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { changeViewAuto, openView } from '../../core/routing/open'
import { openPage } from '../../core/routing/openPage'
import { d } from '../../core/state'
import { LONG, toast } from '../../core/toast'
import { promoterApi } from '../promoterApi'
import { Waiting } from './Waiting'

export interface PromoterApplyParams {
  /** The inviter's code. With it the application is sent at once. */
  code?: string
  /** Who invited on the inviter's behalf. */
  fromId?: string
  scan?: boolean
}

const isPromoter = () => d.user?.promoter === 1

/** The application to become a promoter under somebody's code. */
export default gated(function MinePromoterApply({ code: scannedCode, fromId = '' }: PromoterApplyParams) {
  const { latest, whenOnTop, exitView } = useScreen()
  const [status, setStatus] = useState<'content' | 'loading'>('content')
  const [name, setName] = useState('')
  const [code, setCode] = useState('')
  const isFinished = useRef(false)

  const leave = () => {
    if (isFinished.current) return
    isFinished.current = true
    whenOnTop(() => (isPromoter() ? changeViewAuto('MinePromoter') : exitView()))
  }

  const finish = async () => {
    if (!(await latest(profile()))) return
    setStatus('content')
    leave()
  }
  useListen('promoterAgree', finish)

  const apply = async (ownerCode: string, applicant?: string) => {
    setStatus('loading')
    const answer = await promoterApi.biz_promoter_relation_add({ ownerCode, name: applicant, fromId })
    if (!answer.success) {
      // Only the answer may have been lost: then the user's record knows the application.
      await latest(profile())
      setStatus('content')
      return toast(`提交申请失败，${whyFailed(answer.message)}`)
    }
    finish()
    toast('提交申请成功', LONG)
    emit('promoterApply')
  }

  useMount(() => {
    if (isPromoter()) {
      leave()
      toast('您已经是推广员！', LONG)
    } else if (scannedCode) apply(scannedCode)
  })

  const submit = () => {
    if (!name.trim()) return toast('请填写姓名!')
    if (!code) return toast('请填写邀请码!')
    apply(code, name.trim())
  }

  const hasForm = !scannedCode && !(d.user?.promoter > 0)
  return (
    <FormPage
      back
      title="推广员申请"
      right={
        <BarButton guard={2000} label="扫一扫" onPress={() => openView('Scan', { inputType: 1 })}>
          <ScanLine size={w1(20)} color={colors.text} />
        </BarButton>
      }
      status={status}
      foot={
        hasForm && (
          <PageFoot>
            <BigButton label="提交申请" onPress={submit} />
          </PageFoot>
        )
      }
    >
      {hasForm && (
        <>
          <Section>
            <InputRow
              label="我的姓名"
              placeholder="填写我的姓名"
              maxLength={200}
              value={name}
              onChangeText={setName}
            />
            <Divider />
            <InputRow
              label="邀请码"
              placeholder="请填邀请码"
              maxLength={200}
              autoCapitalize="none"
              value={code}
              onChangeText={text => /^[a-z\d]*$/i.test(text) && setCode(text)}
            />
          </Section>
          <Note>邀请码是邀请人的推广号，也可以点右上角扫描对方的邀请二维码。</Note>
          <Link label="推广说明" onPress={() => openPage(link_promoterIntroduce, '推广说明')} />
        </>
      )}
      {scannedCode && <Waiting text="推广员申请正在提交！" />}
      {!hasForm && !scannedCode && <Waiting tick={w1(80)} text="您的推广员申请正在审核中，请耐心等待" />}
    </FormPage>
  )
})
