import { useState } from 'react'
import { BarButton } from '../../../component/bars/BarButton'
import { Page } from '../../../component/layout/Page'
import { colors, pageMargin } from '../../../component/theme'
import type { MessageTemplate } from '../../../core/calls/templates'
import { emit } from '../../../core/events'
import { useAskBeforeLeaving } from '../../../core/hooks/useAskBeforeLeaving'
import { useScreen } from '../../../core/hooks/useScreen'
import { toast } from '../../../core/toast'
import { messageTemplates } from '../cardApi'
import { NO_CARD } from './SignContextController'
import { WordLimitTextArea } from './WordLimitTextArea'

/** Writes or changes a message that can go with a shared card. */
export default function MerchantClertNoteEdit({
  data,
  clerkId = '',
}: {
  data?: MessageTemplate
  clerkId?: string
}) {
  const { exitView } = useScreen()
  const [content, setContent] = useState(data?.content ?? '')
  const [isSaving, setSaving] = useState(false)
  const leave = useAskBeforeLeaving({ isEdited: content !== (data?.content ?? '') })

  const submit = async () => {
    if (!data && !clerkId) return toast(NO_CARD)
    if (!content) return toast('请填写留言信息')
    setSaving(true)
    const { success } = await (data
      ? messageTemplates.edit({ ...data, content })
      : messageTemplates.add({ content, clerkId }))
    setSaving(false)
    toast(success ? '保存成功' : '保存失败')
    if (!success) return
    emit('MerchantClerkNoteAdd')
    exitView()
  }

  return (
    <Page
      title={data ? '编辑名片留言' : '新建名片留言'}
      back={leave}
      right={<BarButton onPress={submit}>保存</BarButton>}
      status={isSaving ? 'loading' : 'content'}
      backgroundColor={colors.surface}
      contentStyle={{ padding: pageMargin }}
    >
      <WordLimitTextArea value={content} maxLength={80} onPressChangeText={setContent} />
    </Page>
  )
}
