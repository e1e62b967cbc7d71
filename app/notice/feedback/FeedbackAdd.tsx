import { deviceName } from 'expo-device'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { Card, FormPage } from '../../component/form/FormPage'
import { AppTextInput } from '../../component/inputs/AppTextInput'
import { CountedTextInput } from '../../component/inputs/CountedTextInput'
import { PageFoot } from '../../component/layout/Page'
import { MediaGridEditor } from '../../component/media/MediaGridEditor'
import { fittedFont, w1 } from '../../component/screenScale'
import { FilterTagGrid } from '../../component/tabs/FilterTagChip'
import { AppText } from '../../component/text/AppText'
import { type } from '../../component/theme'
import { useMount } from '../../core/hooks/lifetime'
import { useAskBeforeLeaving } from '../../core/hooks/useAskBeforeLeaving'
import { useFields } from '../../core/hooks/useFields'
import { useScreen } from '../../core/hooks/useScreen'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { type FeedbackType, feedbackCalls } from './calls'

const { feedbackTypes, post_back_add } = service(feedbackCalls)

const EMPTY = {
  /** The id of the chosen type, or 0. */
  feedTypeId: 0,
  intro: '',
  /** The addresses of the screenshots. */
  listBg: [] as string[],
  phone: '',
}

/** The form for a feedback to the customer service. */
export default function FeedbackAdd() {
  const { exitView } = useScreen()
  const [typeList, setTypeList] = useState<FeedbackType[]>([])
  const [status, setStatus] = useState<'init' | 'loading' | 'content' | 'error'>('init')
  const [{ feedTypeId, intro, listBg, phone }, change] = useFields(EMPTY)

  const load = async () => {
    setStatus('init')
    const answer = await feedbackTypes()
    if (!answer.success) return setStatus('error')
    setTypeList(answer.data)
    change({ feedTypeId: answer.data[0]?.id ?? 0 })
    setStatus('content')
  }
  useMount(load)
  const leave = useAskBeforeLeaving({ isEdited: Boolean(intro.trim() || phone || listBg.length) })

  const submit = async () => {
    if (!intro.trim()) return toast('请输入反馈内容')
    if (!feedTypeId || !d.user || status === 'loading') return
    setStatus('loading')
    const { success, message } = await post_back_add({
      content: intro,
      companyName: d.user.nickname,
      feedTypeId,
      ...(d.user.code && { promoterCode: d.user.code }),
      ...(phone && { phone }),
      ...(listBg.length > 0 && { url: JSON.stringify(listBg) }),
      ...(d.deviceVersion && { version: d.deviceVersion }),
      ...(deviceName && { deviceInfo: deviceName }),
    })
    setStatus('content')
    toast(success ? '提交成功，感谢您的反馈' : message)
    if (success) exitView()
  }

  const foot = (
    <PageFoot>
      <BigButton label="提交" onPressLogin onPress={submit} />
    </PageFoot>
  )
  return (
    <FormPage title="意见反馈" back={leave} status={status} onRetry={load} foot={foot}>
      <Card>
        <View style={styles.section}>
          <AppText style={type.strong}>问题反馈类型</AppText>
          <FilterTagGrid
            tags={typeList.map(one => ({ ...one, isYesShow: one.id === feedTypeId }))}
            onPress={({ id }) => change({ feedTypeId: id })}
          />
        </View>
        <View style={styles.section}>
          <AppText style={type.strong}>反馈内容</AppText>
          <CountedTextInput
            maxLength={120}
            placeholderString="不能愉快地使用现有功能？上传相关页面截图能方便我们快速解决问题噢~"
            onPressChangeText={text => change({ intro: text })}
          />
          <MediaGridEditor
            data={listBg}
            size={3}
            off={w1(64)}
            mediaType="image"
            uploadPath="service/event"
            onSave={list => change({ listBg: list })}
          />
        </View>
      </Card>
      <Card>
        <View style={styles.row}>
          <AppText style={type.body}>手机号码</AppText>
          <AppTextInput
            value={phone}
            isPhone
            maxLength={11}
            keyboardType="numeric"
            placeholder="请输入手机号(选填)，便于我们与您联系噢"
            onChangeText={text => /^\d*$/.test(text) && change({ phone: text })}
            style={styles.phone}
          />
        </View>
        <View style={styles.row}>
          <AppText style={type.body}>名称</AppText>
          <AppText style={type.body}>{d.user?.nickname}</AppText>
        </View>
      </Card>
    </FormPage>
  )
}

const styles = StyleSheet.create({
  section: { gap: w1(12), padding: w1(16) },
  row: {
    height: w1(52),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: w1(16),
  },
  phone: { flex: 1, minWidth: 0, height: '100%', fontSize: fittedFont(13), textAlign: 'right' },
})
