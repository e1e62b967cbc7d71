import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { TextButton } from '../../component/buttons/TextButton'
import { InputDialog } from '../../component/dialogs/InputDialog'
import { Card, FormPage } from '../../component/form/FormPage'
import { SwitchRow } from '../../component/form/SwitchRow'
import { SelectedMark } from '../../component/inputs/SelectedMark'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { copyText } from '../../core/copyText'
import { emit } from '../../core/events'
import { useData } from '../../core/hooks/useData'
import { saveOrHold } from '../../core/state'
import { toast } from '../../core/toast'
import type { Flag } from '../../core/types/basics'
import type { LiveChatroom } from '../../core/types/live'
import { queue } from '../../core/utils/queue'
import { liveApi } from '../api'
import { passwordRefusal } from '../rules/passwordRule'
import { AdmissionSheet } from './AdmissionSheet'

const lockOf = ({ isPrivate = 0, password = '' }: Pick<LiveChatroom, 'isPrivate' | 'password'>) => ({
  isPrivate,
  password,
})

/** The host's settings: sounds, and the password of a private room. */
export default function LiveRoomPasswordSet({ chatroomData }: { chatroomData: LiveChatroom }) {
  const sounds = useData('LivePushRoomSoundSettingList')
  const [lock, setLock] = useState(lockOf(chatroomData))
  const [isAsking, setAsking] = useState(false)
  const [inOrder] = useState(queue)

  const changeSounds = (levelOf: (sound: { name: string; value: number }) => number) =>
    saveOrHold(
      'LivePushRoomSoundSettingList',
      sounds.map(sound => ({ ...sound, value: levelOf(sound) })),
    )
  const openSoundSetting = (value: Flag) => changeSounds(() => value)
  const onPressSoundSet = (name: string) =>
    changeSounds(sound => (sound.name === name ? Number(!sound.value) : sound.value))

  const send = async (isPrivate: Flag, password: string) => {
    const change = { chatroomId: chatroomData.id, isPrivate, password }
    const room = await inOrder(async () => {
      const { success, message } = await liveApi.setChatroomPrivate(change)
      if (success) return change
      toast(message)
      // Only the answer may have been lost.
      return (await liveApi.ImChatroomInfo(chatroomData.owner)).data
    })
    emit('ChangeLivePassword')
    if (!room) return
    setLock(lockOf(room))
    // The host may already be typing the next password when the answer about opening the room comes.
    if (room.isPrivate && room.password === password) setAsking(false)
  }

  const confirm = (password: string) => {
    const refusal = passwordRefusal(password)
    return refusal ? toast(refusal) : send(1, password)
  }

  const { isPrivate, password } = lock
  const hasSound = sounds.some(({ value }) => value)
  return (
    <FormPage back title="设置">
      <Card>
        <SwitchRow title="音效设置" state={hasSound ? 1 : 0} onChange={openSoundSetting} />
        {hasSound &&
          sounds.map(({ name, value }) => (
            <Press
              key={name}
              guard={300}
              data={name}
              onPress={onPressSoundSet}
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
          onChange={isOn => (isOn ? setAsking(true) : send(0, ''))}
        />
        {isPrivate === 1 && (
          <View style={styles.row}>
            <AppText style={styles.password}>{password}</AppText>
            <TextButton
              label="复制"
              labelStyle={styles.action}
              onPress={() => copyText(password, '复制成功')}
            />
            <TextButton label="修改" labelStyle={styles.action} onPress={() => setAsking(true)} />
          </View>
        )}
      </Card>
      <InputDialog
        visible={isAsking}
        title="密码设置"
        placeholder={password || '请输入3~6位密码'}
        maxLength={6}
        onConfirm={confirm}
        onCancel={() => setAsking(false)}
      />
      <AdmissionSheet />
    </FormPage>
  )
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
