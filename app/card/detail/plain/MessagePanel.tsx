import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { TextButton } from '../../../component/buttons/TextButton'
import { QuickReplyTemplateRow } from '../../../component/chat/QuickReplyTemplateRow'
import { ScreenLayer } from '../../../component/dialogs/ScreenLayer'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { whyFailed } from '../../../core/answer'
import type { MessageTemplate } from '../../../core/calls/templates'
import { useListen, useMount } from '../../../core/hooks/lifetime'
import { openView } from '../../../core/routing/open'
import { toast } from '../../../core/toast'
import { AlertDialog } from '../../../core/utils/alerts'
import { messageTemplates } from '../cardApi'
import { ButtonPair } from '../layers/PreviewBar'
import { mayBecomeTemplate } from '../signature/SignContextController'
import { WordLimitTextArea } from '../signature/WordLimitTextArea'

/** The message that goes with a shared card: typed, or taken from a template. */
export function MessagePanel({
  clerkId,
  onShare,
  onClose,
}: {
  clerkId: string
  onShare: (content: string) => void
  onClose: () => void
}) {
  const [content, setContent] = useState('')
  const [templates, setTemplates] = useState<MessageTemplate[]>([])

  const load = async () => {
    const { success, message, data } = await messageTemplates.list(clerkId)
    if (success) setTemplates(data)
    else toast(message)
  }
  useMount(load)
  useListen('MerchantClerkNoteAdd', load)

  const submitClerkNote = async () => {
    if (!mayBecomeTemplate(clerkId, content)) return
    const added = await messageTemplates.add({ clerkId, content })
    const read = added.success && added.data ? await messageTemplates.get(added.data) : null
    const { success, message } = read ?? added
    toast(success ? '添加成功' : `添加失败，${whyFailed(message)}`)
    if (read?.success) setTemplates(former => [read.data, ...former])
  }

  const remove = async ({ id }: MessageTemplate) => {
    const { success, message } = await messageTemplates.remove(id)
    if (success) setTemplates(former => former.filter(one => one.id !== id))
    else toast(message)
  }

  return (
    <ScreenLayer sceneRouteName="MerchantClertDetail" place="center" onClose={onClose}>
      <View style={styles.panel}>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          <AppText style={type.title}>名片留言</AppText>
          <WordLimitTextArea value={content} maxLength={80} onPressChangeText={setContent} />
          <View style={styles.head}>
            <AppText style={type.strong}>留言模板</AppText>
            <TextButton
              label="新建留言"
              margin={0}
              labelStyle={{ color: colors.main }}
              onPress={() => openView('MerchantClertNoteEdit', { clerkId })}
            />
          </View>
          {templates.map(template => (
            <QuickReplyTemplateRow
              key={template.id}
              data={{ ...template, isChange: template.content === content }}
              handleChange={chosen => setContent(chosen.content)}
              del={gone => AlertDialog('提示', '是否删除该模板', () => remove(gone))}
              edit={data => openView('MerchantClertNoteEdit', { data })}
            />
          ))}
        </ScrollView>
        <ButtonPair
          labels={['保存模板', '分享']}
          onFirst={submitClerkNote}
          onSecond={() => onShare(content)}
        />
      </View>
    </ScreenLayer>
  )
}

const styles = StyleSheet.create({
  panel: {
    width: w1(343),
    maxHeight: '70%',
    borderRadius: radius.card,
    overflow: 'hidden',
    backgroundColor: colors.surface,
  },
  content: { padding: w1(16), gap: w1(12) },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
})
