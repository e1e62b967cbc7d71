import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BarButton } from '../../component/bars/BarButton'
import { Card, FormPage } from '../../component/form/FormPage'
import { AppTextInput } from '../../component/inputs/AppTextInput'
import { w1 } from '../../component/screenScale'
import { colors } from '../../component/theme'
import { profileCalls } from '../../core/calls/profile'
import { emit } from '../../core/events'
import { changeGroup } from '../../core/groups/changeGroup'
import { useLoading } from '../../core/hooks/useLoading'
import { useScreen } from '../../core/hooks/useScreen'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import type { ImGroup } from '../../core/types/groups'
import { stringValidate } from '../../core/utils/texts'

export interface MineNickNameParams {
  /** The present name. */
  nickname?: string
  /** Whose name: the user's own, or that of a group. */
  type?: 'self' | 'group'
  groupData?: ImGroup
  /** A group has the new name. */
  onRenamed?: (change: { type: 'modifyGroupName'; name: string; groupId: string }) => void
}

const { profileEdit } = service({ profileEdit: profileCalls.profileEdit })

const kinds = {
  self: { title: '修改昵称', label: '昵称', longest: 20 },
  group: { title: '修改群名称', label: '群名称', longest: 30 },
}

/** Gives the user or a group another name. */
export default function MineNickName({
  nickname = '',
  type = 'self',
  groupData,
  onRenamed,
}: MineNickNameParams) {
  const { exitView } = useScreen()
  const [text, setText] = useState(nickname)
  const { status, during } = useLoading()
  const { title, label, longest } = kinds[type]

  const send = (name: string) => {
    if (type === 'self') return profileEdit({ nickname: name })
    return changeGroup(groupData!.groupId, { name })
  }

  const announce = (name: string) => {
    if (type === 'self') return emit('nickNameChange', { name })
    onRenamed?.({ type: 'modifyGroupName', name, groupId: groupData!.groupId })
    emit('groupNameChange')
  }

  const save = async () => {
    const name = text.trim()
    if (!stringValidate(name, longest, label)) return
    if (name === nickname) return exitView()
    const { success, message } = await during(send(name))
    if (!success) return toast(message)
    announce(name)
    exitView()
  }

  return (
    <FormPage back title={title} right={<BarButton onPress={save}>保存</BarButton>} status={status}>
      <Card>
        <View style={styles.row}>
          <AppTextInput
            autoFocus
            value={text}
            placeholder={`请输入${label}`}
            maxLength={longest}
            clearButtonMode="while-editing"
            returnKeyType="done"
            onSubmitEditing={save}
            onChangeText={setText}
            style={styles.input}
          />
        </View>
      </Card>
    </FormPage>
  )
}

const styles = StyleSheet.create({
  row: { height: w1(56), paddingHorizontal: w1(16) },
  input: { flex: 1, fontSize: 16, color: colors.title },
})
