import { useRef } from 'react'
import { BigButton } from '../../component/buttons/BigButton'
import { ServiceIntroInput } from '../../component/inputs/ServiceIntroInput'
import { Page, PageFoot } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { colors, pageMargin } from '../../component/theme'
import { templateCalls } from '../../core/calls/templates'
import { useAskBeforeLeaving } from '../../core/hooks/useAskBeforeLeaving'
import { useLoading } from '../../core/hooks/useLoading'
import { useReply } from '../../core/hooks/useReply'
import { service } from '../../core/service'
import { toast } from '../../core/toast'

const { clerk_template_add } = service(templateCalls)

export default function AddQuickReplyPage() {
  const reply = useReply<'AddQuickReplyPage'>()
  const text = useRef('')
  const { status, during } = useLoading()
  const leave = useAskBeforeLeaving({ isEdited: () => Boolean(text.current.trim()) })

  const save = async () => {
    const content = text.current.trim()
    if (!content) return toast('请输入快捷回复内容')
    if (status === 'loading') return
    const { success, message } = await during(clerk_template_add({ content }))
    if (success) reply(content)
    else toast(message)
  }

  return (
    <Page
      back={leave}
      title="添加快捷回复"
      status={status}
      backgroundColor={colors.surface}
      contentStyle={{ padding: pageMargin }}
      foot={
        <PageFoot>
          <BigButton label="保存" onPress={save} />
        </PageFoot>
      }
    >
      <ServiceIntroInput
        maxLength={200}
        placeholderString="请输入快捷回复内容"
        onPressChangeText={typed => {
          text.current = typed
        }}
        style={{ minHeight: w1(140), padding: w1(12), fontSize: 14 }}
      />
    </Page>
  )
}
