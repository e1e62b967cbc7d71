import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { ActionSheet } from '../../component/dialogs/ActionSheet'
import { BottomPopup } from '../../component/dialogs/BottomPopup'
import { Card, FormPage } from '../../component/form/FormPage'
import { ServiceIntroInput } from '../../component/inputs/ServiceIntroInput'
import { MediaPickerGrid } from '../../component/media/MediaPickerGrid'
import { w1 } from '../../component/screenScale'
import { gated } from '../../component/states/LoginGate'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { DateTimePicker, type DateTimePickerHandle } from '../../component/wheel/DateTimePicker'
import { keepUser } from '../../core/account/keepUser'
import { profile } from '../../core/account/profile'
import { profileCalls } from '../../core/calls/profile'
import { useListen } from '../../core/hooks/lifetime'
import { useAskBeforeLeaving } from '../../core/hooks/useAskBeforeLeaving'
import { useFields } from '../../core/hooks/useFields'
import { useScreen } from '../../core/hooks/useScreen'
import { uploadFile } from '../../core/objectStorage/upload'
import { openView } from '../../core/routing/open'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { User } from '../../core/types/user'
import { dayDate, dayText } from '../../core/utils/dates'
import { Edits } from '../../core/utils/edits'
import { ProfileRow } from './ProfileRow'
import { profileChange, profileDraft } from './profileDraft'

const AVATAR = w1(53)
/** Width and height in pixels at which the portrait is stored. */
const STORED = 600
const SEXES = [
  { value: 'male', label: '男' },
  { value: 'female', label: '女' },
]

/** What is saved with the button; the nickname has its own screen. */
const WAIT_FOR_SAVE = ['headimg', 'sex', 'birthday', 'intro'] as const

const { profileEdit, personalIntro } = service(profileCalls)

const shareCode = () => {
  const { name, nickname, code } = d.user!
  openView('ShareQrcode', {
    title: '分享',
    subtitle: `${name || nickname}的邀请码`,
    content: { type: 'inviteCode', inviteCode: code },
    tips: code,
  })
}

/** The user's own profile. Changes are sent with the save button, but for the nickname, which has its own screen. */
export default gated(function MineProfile() {
  const { exitView } = useScreen()
  const [draft, change] = useFields(() => profileDraft(d.user))
  const [start] = useState(draft)
  const [edits] = useState(() => new Edits(start))
  const [isSaving, setSaving] = useState(false)
  const [isChoosingSex, setChoosingSex] = useState(false)
  const birthday = useRef<DateTimePickerHandle>(null)
  const leave = useAskBeforeLeaving({ isEdited: WAIT_FOR_SAVE.some(field => draft[field] !== start[field]) })

  useListen('nickNameChange', async payload => {
    if (!payload || payload.name === draft.nickname) return
    change({ nickname: payload.name })
    const { success } = await profile()
    if (success) change({ nickname: d.user?.nickname })
    else if (d.user) await keepUser({ ...d.user, nickname: payload.name })
  })

  const send = async () => {
    const fresh = await profile()
    if (!fresh.data) return fresh
    const present = edits.over(draft, profileDraft(fresh.data))
    const edited = await profileEdit(profileChange(present))
    const answer = edited.success ? await personalIntro(present.intro) : edited
    // The form opens with the user's record, so it has to know the change even if nobody can load that now.
    if (answer.success && !(await profile()).success && d.user)
      await keepUser({ ...d.user, ...profileChange(present), intro: present.intro } as User)
    return answer
  }

  const save = async () => {
    setSaving(true)
    const { success, message } = await send()
    if (success) return exitView()
    setSaving(false)
    toast(message)
  }

  const openSexes = () => {
    birthday.current?.hidePick()
    setChoosingSex(true)
  }

  const chooseSex = (index: number) => {
    setChoosingSex(false)
    if (index >= 0) change({ sex: SEXES[index].value })
  }

  const avatar = (
    <MediaPickerGrid
      source={{ uri: draft.headimg }}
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
      onSave={(_, headimg) => change({ headimg })}
    />
  )
  return (
    <FormPage back={leave} title="基本信息" status={isSaving ? 'loading' : 'content'}>
      <Card>
        <View style={styles.avatar}>
          <ProfileRow label="头像">{avatar}</ProfileRow>
        </View>
        <ProfileRow
          label="昵称"
          value={draft.nickname}
          hint="请输入昵称"
          onPress={() => openView('MineNickName', { nickname: draft.nickname ?? '', type: 'self' })}
        />
        <ProfileRow label="性别" value={draft.sex === 'male' ? '男' : '女'} onPress={openSexes} />
        <DateTimePicker
          ref={birthday}
          time={draft.birthday ? dayDate(draft.birthday) : null}
          titleText="生日选择"
          latest={new Date()}
          onSelect={date => change({ birthday: dayText(date) })}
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
            onPressChangeText={intro => change({ intro })}
          />
        </View>
      </Card>
      <Card>
        <ProfileRow label="我的二维码" value=" " onPress={() => openView('MineQrcodePage')} />
        <ProfileRow label="我的邀请码" value={d.user?.code} onPress={shareCode} />
      </Card>
      <BigButton label="保存" onPress={save} />
      <BottomPopup visible={isChoosingSex} onClose={() => chooseSex(-1)}>
        <ActionSheet mText={SEXES.map(({ label }) => label)} timeOut={300} callback={chooseSex} />
      </BottomPopup>
    </FormPage>
  )
})

const styles = StyleSheet.create({
  avatar: { paddingVertical: w1(12) },
  intro: { gap: w1(12), padding: w1(16) },
  label: { ...type.label, color: colors.title },
})
