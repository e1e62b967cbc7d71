import { useState } from 'react'
import { BigButton } from '../../../component/buttons/BigButton'
import { Page, PageFoot } from '../../../component/layout/Page'
import { whyFailed } from '../../../core/answer'
import { emit } from '../../../core/events'
import { useReply } from '../../../core/hooks/useReply'
import { toast } from '../../../core/toast'
import type { Occasion } from '../../../core/types/occasion'
import { api } from '../api'
import { Heading, NameInput } from './NameInput'

/** The creator renames his occasion. Answers the saved name. */
export default function MerchantClerkOccasionEditInfo({ data }: { data: Occasion }) {
  const reply = useReply<'MerchantClerkOccasionEditInfo'>()
  const [groupName, setGroupName] = useState(data?.groupName ?? '')
  const [isSending, setSending] = useState(false)

  const submit = async () => {
    if (!groupName) return toast('名称为空！')
    setSending(true)
    const { success, message } = await api.clerk_situation_eidt({ id: data?.id ?? '', groupName })
    setSending(false)
    if (!success) return toast(`提交失败！${whyFailed(message)}`)
    emit('MerchantOccasionReLoad')
    toast('编辑成功！')
    reply(groupName)
  }

  return (
    <Page
      title="编辑场合名称"
      back
      status={isSending ? 'loading' : 'content'}
      foot={
        <PageFoot>
          <BigButton label="提交" onPress={submit} />
        </PageFoot>
      }
    >
      <Heading>场合名称</Heading>
      <NameInput value={groupName} placeholder="请输入场合名称" onChangeText={setGroupName} />
    </Page>
  )
}
