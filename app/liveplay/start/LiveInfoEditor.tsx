import type { ReactNode } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { Card, FormPage } from '../../component/form/FormPage'
import { AppTextInput } from '../../component/inputs/AppTextInput'
import { PageFoot } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { DateTimePicker } from '../../component/wheel/DateTimePicker'
import { toast } from '../../core/toast'
import type { Enterprise } from '../../core/types/enterprise'
import type { LiveChatroom } from '../../core/types/live'
import { BaseScreen } from '../../shell/BaseScreen'
import { recordingApi } from '../api'
import { COVER_IN_REVIEW, firstValues, LONGEST_TITLE } from '../rules/roomTitles'
import { CoverTile } from './CoverTile'
import { type Draft, isComplete, StartLock, saveRoom } from './roomDraft'

export interface LiveInfoParams {
  /** A room, a recording (with `file_id`) or a pre-broadcast (with `beginTime`). */
  data: Partial<LiveChatroom> & { beginTime?: number; file_id?: string }
  /** Gives the defaults, and lets a room that is saved go on air. */
  infodata?: Enterprise | null
  chatroomId?: string
  /** `editor` from inside the host's room, `new` and `check` for a pre-broadcast, else `save`. */
  typePage?: 'editor' | 'save' | 'new' | 'check'
  newSuccessCallback?: (saved?: { liveTitle: string; bgUrl?: string }) => void
}

interface State extends Draft {
  /** Epoch seconds. */
  beginTime: number
  status: 'content' | 'loading'
}

const TOO_EARLY = '开播时间必须大于当前时间'
const now = () => Math.floor(Date.now() / 1000)

function Section({ title, hint, children }: { title: string; hint?: string; children: ReactNode }) {
  return (
    <Card>
      <View style={styles.section}>
        <AppText style={type.strong}>{title}</AppText>
        {children}
        {hint && (
          <AppText style={styles.hint}>
            <AppText style={styles.star}>*</AppText>
            {hint}
          </AppText>
        )}
      </View>
    </Card>
  )
}

/** Edits the title and cover of a room, a recording or a pre-broadcast. */
export default class LiveInfoEditor extends BaseScreen<LiveInfoParams, State> {
  private data = this.params.data ?? {}
  private first = firstValues(this.data, this.params.infodata)
  private isPrecast = this.params.typePage === 'new' || this.params.typePage === 'check'
  private lock: StartLock = new StartLock(this, room => Object.assign(this, { data: room }))
  state: State = {
    title: this.first.title,
    cover: this.first.cover,
    beginTime: this.data.beginTime ?? now(),
    status: 'content',
  }

  private pickTime = (time: Date) => {
    if (time.getTime() <= Date.now()) toast(TOO_EARLY)
    else this.setState({ beginTime: Math.floor(time.getTime() / 1000) })
  }

  private save = async () => {
    if (!isComplete(this.state)) return
    this.setState({ status: 'loading' })
    await (this.isPrecast ? this.savePrecast() : this.saveTitleAndCover())
    this.setState({ status: 'content' })
  }

  private async savePrecast() {
    const { title, cover: bgUrl, beginTime } = this.state
    const { chatroomId, newSuccessCallback } = this.params
    const { id } = this.data
    if (beginTime <= now()) return toast(TOO_EARLY)
    if (!chatroomId) return
    const { success, message } = await (id
      ? recordingApi.recordingPrecastUpdate({ title, beginTime, bgUrl, id })
      : recordingApi.recordingPrecastInsert({ title, beginTime, bgUrl, chatroomId }))
    toast(success ? '保存成功' : message)
    if (!success) return
    newSuccessCallback?.()
    this.exitView()
  }

  private async saveRecording(fileId: string) {
    const { success, message } = await recordingApi.recordingHistoryUpdateFile(
      fileId,
      this.state.title,
      this.state.cover,
    )
    if (!success) toast(message)
    return success
  }

  private async saveTitleAndCover() {
    const { title, cover } = this.state
    const { id, file_id, bgStatus } = this.data
    const { typePage, newSuccessCallback } = this.params
    if (id && (title !== this.first.title || cover !== this.first.cover)) {
      if (!(await (file_id ? this.saveRecording(file_id) : saveRoom(id, this.state, this.first)))) return
      if (file_id || typePage === 'editor') {
        newSuccessCallback?.({ liveTitle: title, ...(bgStatus !== COVER_IN_REVIEW && { bgUrl: cover }) })
        return this.exitView()
      }
      this.first = { ...this.first, title, cover }
      this.data = { ...this.data, description: title }
    }
    this.goOnAir()
  }

  private goOnAir() {
    const { infodata } = this.params
    const data = this.data as LiveChatroom
    if (!infodata || !data.id || !this.lock.isFree()) return
    this.openView('LivePushRoomView', {
      data,
      infodata,
      goBackKey: this.props.route?.key,
      selectDoctorCallBack: wasOnAir => this.lock.roomClosed(data, wasOnAir),
    })
  }

  render() {
    const { title, cover, beginTime, status } = this.state
    const { first, isPrecast } = this
    const coverHint = isPrecast
      ? `如不上传直播间封面图，则默认显示${first.coverSource}封面图`
      : '默认为企业头像，自定义直播间封面需要平台审核后使用'
    return (
      <FormPage
        title="视频间开播信息"
        back={this.getBackView()}
        status={status}
        foot={
          <PageFoot>
            <BigButton label="保存" onPress={this.save} />
          </PageFoot>
        }
      >
        <Section title="直播间标题" hint={`如不设置标题，则默认显示${first.titleSource}标题`}>
          <View style={styles.field}>
            <AppTextInput
              value={title}
              onChangeText={text => this.setState({ title: text })}
              maxLength={LONGEST_TITLE}
              placeholder="请填写直播间标题"
              returnKeyType="done"
              onSubmitEditing={Keyboard.dismiss}
              style={styles.input}
            />
            <AppText style={styles.hint}>{`${title.length}/${LONGEST_TITLE}`}</AppText>
          </View>
        </Section>
        <Section title="直播间封面" hint={coverHint}>
          <CoverTile
            cover={cover}
            auditStatus={cover === first.cover ? this.data.auditStatus : 1}
            onChange={address => this.setState({ cover: address })}
          />
        </Section>
        {isPrecast && (
          <Section title="开播时间">
            <DateTimePicker
              time={new Date(beginTime * 1000)}
              format="YYYY-MM-DD HH:mm"
              color={colors.main}
              titleText="开播时间"
              onSelect={this.pickTime}
            />
          </Section>
        )}
      </FormPage>
    )
  }
}

const styles = StyleSheet.create({
  section: { gap: w1(10), padding: w1(16) },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: w1(12),
    borderRadius: radius.control,
    backgroundColor: colors.sunken,
  },
  input: { flex: 1, minWidth: 0, height: w1(42), fontSize: 15 },
  hint: { ...type.note, color: colors.hint },
  star: { ...type.note, color: colors.danger },
})
