import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { TEMPORARY } from '../../../card/detail/cardFacts'
import { TemporaryMark } from '../../../card/detail/parts/OwnCardChooser'
import { BarButton } from '../../../component/bars/BarButton'
import { Page } from '../../../component/layout/Page'
import { MediaPickerGrid } from '../../../component/media/MediaPickerGrid'
import { Portrait } from '../../../component/media/Portrait'
import { w1 } from '../../../component/screenScale'
import { gated } from '../../../component/states/LoginGate'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { emit } from '../../../core/events'
import { useScreen } from '../../../core/hooks/useScreen'
import { merchantCheckInPage } from '../../../core/routing/checkin'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import { api } from '../api'
import { common } from '../parts/common'
import { NameText } from '../parts/marks'
import { EnterpriseTips } from './EnterpriseTips'

const NAME = '游客'

/** Who has just signed in for the card reads the tips when it is opened again. */
export default function MerchantClerkTempNew() {
  const [hasTips] = useState(() => Boolean(d.user) && d.user?.merchant !== 1)
  return <TemporaryCard hasTips={hasTips} />
}

/** Makes a card of no enterprise from a portrait alone. */
const TemporaryCard = gated(function TemporaryCard({ hasTips }: { hasTips: boolean }) {
  const { exitView } = useScreen()
  const [headimg, setHeadimg] = useState('')
  const [isSending, setSending] = useState(false)
  const [showsTips, setShowsTips] = useState(hasTips)

  const save = async () => {
    if (!headimg) return toast('请上传名片头像')
    if (isSending) return
    setSending(true)
    const { success } = await api.addTemporaryClerk({ userId: d.user?.id, headimg, name: NAME })
    setSending(false)
    toast(success ? '创建成功' : '创建失败')
    if (!success) return
    emit('ClerkListReload')
    emit('MerchantClerkEdit')
    exitView()
  }

  return (
    <Page
      title="新增临时名片"
      back
      right={<BarButton onPress={save}>保存</BarButton>}
      status={isSending ? 'loading' : 'content'}
    >
      <View style={[common.card, common.beside, styles.preview]}>
        <Portrait address={headimg} size={60} round />
        <NameText>{NAME}</NameText>
        <TemporaryMark merchantCode={TEMPORARY} />
      </View>
      <View style={[common.card, styles.form]}>
        <AppText style={type.body}>名片头像</AppText>
        <MediaPickerGrid
          width={w1(90)}
          height={w1(90)}
          borderRadius={radius.tag}
          uploadPath="merchant/Clerk"
          source={{ uri: headimg }}
          onSave={(_, address) => setHeadimg(address ?? '')}
        />
        <View style={styles.name}>
          <AppText style={type.body}>姓名</AppText>
          <AppText style={[type.body, { color: colors.muted }]}>{NAME}</AppText>
        </View>
      </View>
      <EnterpriseTips
        visible={showsTips}
        onClose={() => setShowsTips(false)}
        onCheckIn={merchantCheckInPage}
      />
    </Page>
  )
})

const styles = StyleSheet.create({
  preview: { padding: w1(28) },
  form: { gap: w1(12), paddingHorizontal: w1(16), paddingBottom: 0 },
  name: {
    height: w1(45),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
})
