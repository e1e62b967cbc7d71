import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { ActionSheet } from '../../component/dialogs/ActionSheet'
import { BottomPopup } from '../../component/dialogs/BottomPopup'
import { Card, FormPage } from '../../component/form/FormPage'
import { ServiceIntroInput } from '../../component/inputs/ServiceIntroInput'
import { MediaPickerGrid } from '../../component/media/MediaPickerGrid'
import { w1 } from '../../component/screenScale'
import { LoginGate } from '../../component/states/LoginGate'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { DateTimePicker, type DateTimePickerHandle } from '../../component/wheel/DateTimePicker'
import { profile } from '../../core/account/profile'
import { profileCalls } from '../../core/calls/profile'
import type { AppEvents } from '../../core/events'
import { uploadFile } from '../../core/objectStorage/upload'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { dayDate, dayText } from '../../core/utils/day'
import { BaseScreen } from '../../shell/BaseScreen'
import { ProfileRow } from './ProfileRow'
import { type ProfileDraft, profileChange, profileDraft } from './profileDraft'

interface State {
  draft: ProfileDraft
  isSaving: boolean
  isChoosingSex: boolean
}

const AVATAR = w1(53)
/** Pixels of a side of the stored picture. */
const STORED = 600
const SEXES = [
  { value: 'male', label: '男' },
  { value: 'female', label: '女' },
]

const { profileEdit, personalIntro } = service(profileCalls)

/** What others see of the user. Nothing is kept before he saves. */
export default class MineProfile extends BaseScreen<object, State> {
  state: State = { draft: profileDraft(d.user), isSaving: false, isChoosingSex: false }
  private owner = d.user?.id
  private birthday = createRef<DateTimePickerHandle>()

  componentDidMount() {
    this.listen('nickNameChange', this.takeName)
    this.listen('user', this.takeUser)
  }

  /** Somebody signs in on this screen. The same user's reloaded record changes no draft. */
  private takeUser = () => {
    if (d.user?.id === this.owner) return
    this.owner = d.user?.id
    this.setState({ draft: profileDraft(d.user) })
  }

  private change = (fields: Partial<ProfileDraft>) => {
    this.setState(({ draft }) => ({ draft: { ...draft, ...fields } }))
  }

  private takeName = async (payload: AppEvents['nickNameChange']) => {
    if (!payload || payload.name === this.state.draft.nickname) return
    this.change({ nickname: payload.name })
    const { success } = await profile()
    if (success) this.change({ nickname: d.user?.nickname })
  }

  private save = async () => {
    const { draft } = this.state
    this.setState({ isSaving: true })
    const edited = await profileEdit(profileChange(draft))
    const answer = edited.success ? await personalIntro(draft.intro) : edited
    if (!answer.success) {
      this.setState({ isSaving: false })
      return toast(answer.message)
    }
    await profile()
    this.exitView()
  }

  private openSexes = () => {
    this.birthday.current?.hidePick()
    this.setState({ isChoosingSex: true })
  }

  private chooseSex = (index: number) => {
    this.setState({ isChoosingSex: false })
    if (index >= 0) this.change({ sex: SEXES[index].value })
  }

  private shareCode = () => {
    const { name, nickname, code } = d.user!
    this.openView('ShareQrcode', {
      title: '分享',
      subtitle: `${name || nickname}的邀请码`,
      content: { type: 'inviteCode', inviteCode: code },
      tips: code,
    })
  }

  private avatar() {
    return (
      <MediaPickerGrid
        source={{ uri: this.state.draft.headimg }}
        width={AVATAR}
        height={AVATAR}
        borderWidth={0}
        borderRadius={radius.control}
        count={1}
        showDelete={false}
        imageWidth={STORED}
        imageHeight={STORED}
        miniWidth={300}
        upload={uploadFile}
        uploadPath="auth/user/headimg"
        textIntro="头像"
        onSave={(_, headimg) => this.change({ headimg })}
      />
    )
  }

  private page = () => {
    const { draft, isSaving, isChoosingSex } = this.state
    return (
      <FormPage status={isSaving ? 'loading' : 'content'} back={this.getBackView()} title="基本信息">
        <Card>
          <View style={styles.avatar}>
            <ProfileRow label="头像">{this.avatar()}</ProfileRow>
          </View>
          <ProfileRow
            label="昵称"
            value={draft.nickname}
            hint="请输入昵称"
            onPress={() => this.openView('MineNickName', { nickname: draft.nickname ?? '', type: 'self' })}
          />
          <ProfileRow label="性别" value={draft.sex === 'male' ? '男' : '女'} onPress={this.openSexes} />
          <DateTimePicker
            ref={this.birthday}
            time={draft.birthday ? dayDate(draft.birthday) : null}
            titleText="生日选择"
            latest={new Date()}
            onSelect={date => this.change({ birthday: dayText(date) })}
          >
            <ProfileRow label="生日" value={draft.birthday} hint="请选择" arrow />
          </DateTimePicker>
        </Card>
        <Card>
          <View style={styles.intro}>
            <AppText style={styles.label}>简介</AppText>
            <ServiceIntroInput
              value={draft.intro}
              maxLength={50}
              placeholderString="编辑个人简介"
              onPressChangeText={intro => this.change({ intro })}
            />
          </View>
        </Card>
        <Card>
          <ProfileRow label="我的二维码" value=" " onPress={() => this.openView('MineQrcodePage')} />
          <ProfileRow label="我的邀请码" value={d.user?.code} onPress={this.shareCode} />
        </Card>
        <BigButton label="保存" onPress={this.save} />
        <BottomPopup visible={isChoosingSex} onClose={() => this.chooseSex(-1)}>
          <ActionSheet mText={SEXES.map(({ label }) => label)} timeOut={300} callback={this.chooseSex} />
        </BottomPopup>
      </FormPage>
    )
  }

  renderContentView() {
    return <LoginGate view={this.page} />
  }
}

const styles = StyleSheet.create({
  avatar: { paddingVertical: w1(12) },
  intro: { gap: w1(12), padding: w1(16) },
  label: { ...type.label, color: colors.title },
})
