import Phone from 'lucide-react-native/icons/phone'
import { useRef, useState } from 'react'
import { View } from 'react-native'
import { BarButton } from '../../../component/bars/BarButton'
import { BigButton } from '../../../component/buttons/BigButton'
import { Press } from '../../../component/buttons/Press'
import { TextButton } from '../../../component/buttons/TextButton'
import { FormPage } from '../../../component/form/FormPage'
import { PageFoot } from '../../../component/layout/Page'
import { gated } from '../../../component/states/LoginGate'
import { colors } from '../../../component/theme'
import { isLost, whyFailed } from '../../../core/answer'
import { cardEditCalls } from '../../../core/calls/cardHolder'
import { cardCalls } from '../../../core/calls/cards'
import { emit } from '../../../core/events'
import { useMount } from '../../../core/hooks/lifetime'
import { useAskBeforeLeaving } from '../../../core/hooks/useAskBeforeLeaving'
import { useFields } from '../../../core/hooks/useFields'
import { useScreen } from '../../../core/hooks/useScreen'
import { goBackKeyOf } from '../../../core/routing/open'
import { dial } from '../../../core/routing/phone'
import { service } from '../../../core/service'
import { d, load, save } from '../../../core/state'
import { NO_ROOM } from '../../../core/storage'
import { toast } from '../../../core/toast'
import type { Enterprise } from '../../../core/types/enterprise'
import { AlertDialog } from '../../../core/utils/alerts'
import { suggestedName } from '../../../core/utils/texts'
import { merchantInfo } from '../../api'
import { look } from '../../look'
import { applyApi } from '../api'
import { applyCheck } from '../calls'
import { ApplyFields } from './ApplyFields'
import { type ApplyForm, type ApplyParams, businessSkins, faultOf, formOf, requestOf } from './application'
import { EnterpriseRow } from './EnterpriseRow'

const { getstyleall } = service(cardEditCalls)
const { clerk_mine_list } = service(cardCalls)

const NOTICES: Record<number, string> = {
  [applyCheck.partner]: '您已经是该企业合伙人，请勿重复申请！',
  [applyCheck.pending]: '您的名片正在申请中，请勿重复申请！',
}

const hasApplied = async (code: string) => {
  const { success, data } = await applyApi.clerk_apply_check(code)
  return success && data in NOTICES
}

/** Applies for a business card of an enterprise. */
export default gated(function MerchantClertApply(params: ApplyParams) {
  const { data, isManage } = params
  const { latest, exitView, exitWith } = useScreen()
  const [form, change] = useFields(() =>
    formOf({ name: suggestedName(d.user?.nickname), position: isManage ? '企业管理' : '事业合伙人' }),
  )
  const [skins, setSkins] = useState<string[]>([])
  const [skinIndex, setSkinIndex] = useState(0)
  const [merchant = data, setMerchant] = useState<Enterprise>()
  // What the form can be filled from: the user's last card, and the template that he saved.
  const [lastCard, setLastCard] = useState<ApplyForm>()
  const [template, setTemplate] = useState<ApplyForm>()
  const isSending = useRef(false)
  const [isEdited, setEdited] = useState(false)
  const askToLeave = useAskBeforeLeaving({ isEdited })
  /** An application was sent and never answered, so it may have arrived. */
  const isUnanswered = useRef(false)

  const check = async (code: string) => {
    const answer = await latest(applyApi.clerk_apply_check(code), 'check')
    const notice = answer?.success && NOTICES[answer.data]
    if (notice) AlertDialog('提示', notice, exitView)
  }

  const loadEnterprise = async (code: string) => {
    const answer = await latest(merchantInfo(code), 'enterprise')
    if (answer?.success) setMerchant(answer.data)
  }

  const loadSkins = async () => {
    const answer = await latest(getstyleall(), 'skins')
    if (answer?.success) setSkins(businessSkins(answer.data ?? []))
    else if (answer) toast(`获取背景图片失败，${whyFailed(answer.message)}`)
  }

  const loadTemplates = async () => {
    await load('clerk_template')
    const saved = d.clerk_template
    if (saved) setTemplate(formOf({ ...saved, position: saved.role }))
    const answer = await latest(clerk_mine_list(0, 100, ''), 'cards')
    const last = answer?.success && answer.data.filter(card => card.merchantCode !== 'temporary').at(-1)
    if (last) setLastCard(formOf(last))
  }

  useMount(() => {
    if (data?.code) Promise.all([check(data.code), loadEnterprise(data.code), loadSkins(), loadTemplates()])
  })

  const fill = (found: ApplyForm) => {
    change(found)
    toast('已帮您自动填写最近使用的名片模板，您可根据需要修改！')
  }

  const leave = () => exitWith(goBackKeyOf(params))

  const saveTemplate = async () => {
    const { position: role, ...rest } = form
    if (await save('clerk_template', { ...rest, role })) return toast(NO_ROOM)
    leave()
    toast('模板已保存，名片申请尚未提交')
  }

  const submit = async () => {
    const fault = data ? faultOf(form, d.user) : '暂无企业信息'
    if (fault) return toast(fault)
    if (isSending.current) return
    isSending.current = true
    const filled = { ...form, clerkskinUrl: skins[skinIndex] ?? '', addr: merchant?.addr }
    const answer = await applyApi.clerk_apply(requestOf(filled, d.user, params))
    isUnanswered.current ||= isLost(answer)
    // After a refusal alone, what waits at the enterprise is an older application.
    const isDone = answer.success || (isUnanswered.current && (await hasApplied(merchant?.code ?? '')))
    isSending.current = false
    if (!isDone) return toast(`提交失败，${whyFailed(answer.message)}`)
    emit('MerchantClerkEditContacts')
    leave()
    toast('提交名片申请成功！')
  }

  const [phone] = merchant?.phone?.split(',') ?? []
  return (
    <FormPage
      title={isManage ? '编辑名片' : '申请名片'}
      back={askToLeave}
      right={
        lastCard && (
          <BarButton duringUpload onPress={() => fill(lastCard)}>
            导入模板
          </BarButton>
        )
      }
      foot={
        <PageFoot>
          <BigButton label="提交申请" onPress={submit} />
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
        form={form}
        skins={skins}
        skinIndex={skinIndex}
        ownPhone={d.user?.phone}
        ownHeadimg={d.user?.headimg}
        onChange={(field, value) => {
          setEdited(true)
          change({ [field]: value })
        }}
        onSkin={setSkinIndex}
      />
      <View style={[look.row, { justifyContent: 'center' }]}>
        <TextButton label="保存为模板" duringUpload={false} onPress={saveTemplate} />
        {template && <TextButton label="使用已存模板" onPress={() => fill(template)} />}
      </View>
    </FormPage>
  )
})
