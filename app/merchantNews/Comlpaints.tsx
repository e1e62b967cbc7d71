import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../component/buttons/BigButton'
import { FormPage } from '../component/form/FormPage'
import { CountedTextInput } from '../component/inputs/CountedTextInput'
import { PageFoot } from '../component/layout/Page'
import { MediaGridEditor } from '../component/media/MediaGridEditor'
import { NetImage } from '../component/media/NetImage'
import { w1 } from '../component/screenScale'
import { LoginGate } from '../component/states/LoginGate'
import { AppText } from '../component/text/AppText'
import { radius, type } from '../component/theme'
import { merchantCalls } from '../core/calls/merchants'
import { complaintCalls } from '../core/calls/news'
import { useAnswer } from '../core/hooks/useAnswer'
import { useAskBeforeLeaving } from '../core/hooks/useAskBeforeLeaving'
import { useFields } from '../core/hooks/useFields'
import { useScreen } from '../core/hooks/useScreen'
import { service } from '../core/service'
import { toast } from '../core/toast'
import { filter365Name, getMerchantInfoHeadimg } from '../core/utils/enterpriseLabels'
import { toSource } from '../core/utils/mediaAddress'
import { ChoiceChips } from './parts/ChoiceChips'
import { FormSection, SECTION_INSETS } from './parts/FormSection'

const { merchantInfo, complaintAdd } = service({
  merchantInfo: merchantCalls.merchantInfo,
  ...complaintCalls,
})

const OTHER = '其他'
const REASONS = ['虚假宣传', '欺诈骗钱', '色情低俗', '违法违规', '侵犯权益', OTHER]

export interface ComlpaintsParams {
  /** The code of the enterprise. */
  code?: string
  /** Where the user came from: "dynamic", "videoSquare" or "live". */
  complaintType?: string
}

/** A complaint to the platform about an enterprise. */
export default function Comlpaints({ code = '', complaintType = '' }: ComlpaintsParams) {
  const { exitView } = useScreen()
  const merchant = useAnswer(() => merchantInfo(code), [code])
  const [isSending, setSending] = useState(false)
  const [{ reason, content, attached }, change] = useFields({
    reason: '',
    content: '',
    attached: [] as string[],
  })
  const isUploading = useRef(false)
  const leave = useAskBeforeLeaving({ isEdited: Boolean(content.trim() || attached.length) })
  const status = isSending || merchant.status === 'init' ? 'loading' : merchant.status

  const submit = async () => {
    if (status === 'loading') return
    if (!reason) return toast('请选择投诉原因')
    if (reason === OTHER && !content.trim()) return toast('请填写投诉说明')
    if (isUploading.current) return toast('资料上传中，请耐心等待！')
    setSending(true)
    const { success, message } = await complaintAdd({
      code,
      complaintType,
      reason,
      content: content.trim(),
      pictures: JSON.stringify(attached),
    })
    toast(success ? '投诉已提交，我们会尽快处理' : message)
    if (success) exitView()
    else setSending(false)
  }

  const renderForm = () => (
    <FormPage
      back={leave}
      title="投诉"
      status={status}
      onRetry={merchant.reload}
      foot={
        <PageFoot>
          <BigButton label="提交" onPress={submit} />
        </PageFoot>
      }
    >
      <FormSection title="投诉对象">
        <View style={styles.merchant}>
          <NetImage
            source={toSource(getMerchantInfoHeadimg(merchant.data))}
            width={w1(36)}
            height={w1(36)}
            borderRadius={radius.control}
          />
          <AppText style={styles.name}>{filter365Name(merchant.data?.name)}</AppText>
        </View>
      </FormSection>
      <FormSection title="投诉原因">
        <ChoiceChips
          names={REASONS}
          selected={REASONS.indexOf(reason)}
          onSelect={place => change({ reason: REASONS[place] })}
        />
      </FormSection>
      <FormSection title="投诉说明" note="最多3张图片">
        <CountedTextInput
          value={content}
          maxLength={200}
          placeholderString="请描述您遇到的问题"
          onPressChangeText={typed => change({ content: typed })}
        />
        <MediaGridEditor
          data={attached}
          size={3}
          off={SECTION_INSETS}
          mediaType="image"
          uploadProgressBlock={phase => {
            isUploading.current = phase === 'start'
          }}
          onSave={all => change({ attached: all })}
        />
      </FormSection>
    </FormPage>
  )

  return <LoginGate view={renderForm} />
}

const styles = StyleSheet.create({
  merchant: { flexDirection: 'row', alignItems: 'center', gap: w1(10) },
  name: { ...type.body, flex: 1 },
})
