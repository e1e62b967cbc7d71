import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { TextButton } from '../../component/buttons/TextButton'
import { ActionSheet } from '../../component/dialogs/ActionSheet'
import { BottomPopup } from '../../component/dialogs/BottomPopup'
import { InputDialog } from '../../component/dialogs/InputDialog'
import { Card, FormPage } from '../../component/form/FormPage'
import { SwitchRow } from '../../component/form/SwitchRow'
import { SelectedMark } from '../../component/inputs/SelectedMark'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { copyText } from '../../core/copyText'
import { emit } from '../../core/events'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { Flag } from '../../core/types/basics'
import type { LiveChatroom } from '../../core/types/live'
import { BaseScreen } from '../../shell/BaseScreen'
import { liveApi } from '../api'
import { passwordRefusal } from '../rules/passwordRule'

const ADMISSIONS = ['需要审核', '直接通过']

interface State {
  isPrivate: Flag
  password: string
  isAsking: boolean
  /** The sheet of admissions is open, and what was last chosen in it. */
  isChoosing: boolean
  admission?: string
}

/** The host's settings: sounds, and the password of a private room. */
export default class LiveRoomPasswordSet extends BaseScreen<{ chatroomData: LiveChatroom }, State> {
  state: State = {
    isPrivate: this.params.chatroomData?.isPrivate ?? 0,
    password: this.params.chatroomData?.password ?? '',
    isAsking: false,
    isChoosing: false,
  }

  private changeSounds(levelOf: (sound: { name: string; value: number }) => number) {
    d.LivePushRoomSoundSettingList = d.LivePushRoomSoundSettingList.map(sound => ({
      ...sound,
      value: levelOf(sound),
    }))
    this.forceUpdate()
  }

  private openSoundSetting = (value: Flag) => this.changeSounds(() => value)
  private onPressSoundSet = (name: string) =>
    this.changeSounds(sound => (sound.name === name ? Number(!sound.value) : sound.value))

  private openPassword = () => this.setState({ isAsking: true })
  private downPassword = () => this.send(0, '')

  /** No control leads here, as the platform has no such setting for a room: the choice stays in this screen. */
  chooseAdmission = (): void => this.setState({ isChoosing: true })

  /** The index is -1 when nothing was chosen. */
  private opencardThrough = (index: number) =>
    this.setState(({ admission }) => ({ admission: ADMISSIONS[index] ?? admission, isChoosing: false }))

  private confirm = (password: string) => {
    const refusal = passwordRefusal(password)
    if (refusal) toast(refusal)
    else this.send(1, password)
  }

  private async send(isPrivate: Flag, password: string) {
    const { success, message } = await liveApi.setChatroomPrivate({
      chatroomId: this.params.chatroomData!.id,
      isPrivate,
      password,
    })
    if (success) {
      emit('ChangeLivePassword')
      return this.setState({ isPrivate, password, isAsking: false })
    }
    toast(message)
    // Turns the switch back.
    this.forceUpdate()
  }

  render() {
    const { isPrivate, password, isAsking, isChoosing } = this.state
    const sounds = d.LivePushRoomSoundSettingList
    const hasSound = sounds.some(({ value }) => value)
    return (
      <FormPage title="设置" back={this.getBackView()}>
        <Card>
          <SwitchRow title="音效设置" state={hasSound ? 1 : 0} onChange={this.openSoundSetting} />
          {hasSound &&
            sounds.map(({ name, value }) => (
              <Press
                key={name}
                guard={300}
                data={name}
                onPress={this.onPressSoundSet}
                accessibilityRole="checkbox"
                aria-checked={Boolean(value)}
                style={styles.row}
              >
                <SelectedMark size={w1(18)} selected={Boolean(value)} />
                <AppText style={type.body}>{name}</AppText>
              </Press>
            ))}
        </Card>
        <Card>
          <SwitchRow
            title="私密房间"
            state={isPrivate}
            onChange={isOn => (isOn ? this.openPassword() : this.downPassword())}
          />
          {isPrivate === 1 && (
            <View style={styles.row}>
              <AppText style={styles.password}>{password}</AppText>
              <TextButton
                label="复制"
                labelStyle={styles.action}
                onPress={() => copyText(password, '复制成功')}
              />
              <TextButton label="修改" labelStyle={styles.action} onPress={this.openPassword} />
            </View>
          )}
        </Card>
        <InputDialog
          showoPopup={isAsking}
          title="密码设置"
          placeholder={password || '请输入3~6位密码'}
          maxLength={6}
          confirmButton={this.confirm}
          cancelButton={() => this.setState({ isAsking: false })}
        />
        <BottomPopup visible={isChoosing} onClose={() => this.opencardThrough(-1)}>
          <ActionSheet mText={ADMISSIONS} timeOut={300} callback={this.opencardThrough} />
        </BottomPopup>
      </FormPage>
    )
  }
}

const styles = StyleSheet.create({
  row: { height: w1(52), flexDirection: 'row', alignItems: 'center', gap: w1(10), paddingHorizontal: w1(16) },
  password: {
    ...type.title,
    flex: 1,
    letterSpacing: 4,
    paddingVertical: w1(6),
    paddingHorizontal: w1(12),
    borderRadius: radius.control,
    backgroundColor: colors.sunken,
  },
  action: { color: colors.main },
})
