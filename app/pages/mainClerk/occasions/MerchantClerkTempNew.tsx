import { StyleSheet, View } from 'react-native'
import { TEMPORARY } from '../../../card/detail/cardFacts'
import { TemporaryMark } from '../../../card/detail/parts/OwnCardChooser'
import { Page } from '../../../component/layout/Page'
import { MediaPickerGrid } from '../../../component/media/MediaPickerGrid'
import { Portrait } from '../../../component/media/Portrait'
import { w1 } from '../../../component/screenScale'
import { LoginGate } from '../../../component/states/LoginGate'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { emit } from '../../../core/events'
import { merchantCheckInPage } from '../../../core/routing/checkin'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import { BaseScreen } from '../../../shell/BaseScreen'
import { api } from '../api'
import { common } from '../parts/common'
import { NameText } from '../parts/marks'
import { EnterpriseTips } from './EnterpriseTips'

interface State {
  headimg: string
  isSending: boolean
  showsTips: boolean
}

const NAME = '游客'

/** Makes a card of no enterprise from a portrait alone. */
export default class MerchantClerkTempNew extends BaseScreen<object, State> {
  state: State = { headimg: '', isSending: false, showsTips: Boolean(d.user && d.user.merchant !== 1) }

  private save = async () => {
    const { headimg, isSending } = this.state
    if (!headimg) return toast('请上传名片头像')
    if (isSending) return
    this.setState({ isSending: true })
    const { success } = await api.addTemporaryClerk({ userId: d.user?.id, headimg, name: NAME })
    this.setState({ isSending: false })
    toast(success ? '创建成功' : '创建失败')
    if (!success) return
    emit('ClerkListReload')
    emit('MerchantClerkEdit')
    this.exitView()
  }

  private renderPage = () => {
    const { headimg, isSending, showsTips } = this.state
    return (
      <Page
        title="新增临时名片"
        back={this.getBackView()}
        right={this.getPressView('保存', this.save)}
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
            onSave={(_, address) => this.setState({ headimg: address ?? '' })}
          />
          <View style={styles.name}>
            <AppText style={type.body}>姓名</AppText>
            <AppText style={[type.body, { color: colors.muted }]}>{NAME}</AppText>
          </View>
        </View>
        <EnterpriseTips
          visible={showsTips}
          onClose={() => this.setState({ showsTips: false })}
          onCheckIn={merchantCheckInPage}
        />
      </Page>
    )
  }

  renderContentView() {
    return <LoginGate view={this.renderPage} />
  }
}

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
