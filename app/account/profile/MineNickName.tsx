import { StyleSheet, View } from 'react-native'
import { Card, FormPage } from '../../component/form/FormPage'
import { AppTextInput } from '../../component/inputs/AppTextInput'
import { w1 } from '../../component/screenScale'
import { colors } from '../../component/theme'
import { groupCalls } from '../../core/calls/groups'
import { profileCalls } from '../../core/calls/profile'
import { emit } from '../../core/events'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import type { ImGroup } from '../../core/types/groups'
import { stringValidate } from '../../core/utils/texts'
import { BaseScreen } from '../../shell/BaseScreen'

export interface MineNickNameParams {
  /** The present name. */
  nickname?: string
  /** Whose name: the user's own, or that of a group. */
  type?: 'self' | 'group'
  groupData?: ImGroup
  /** Picture and way of joining that the group's settings show now. */
  modifyTheImages?: string
  selectIndex?: number
  modifyTheSccess?: (change: { type: 'modifyGroupName'; name: string; groupId: string }) => void
}

const { profileEdit } = service({ profileEdit: profileCalls.profileEdit })
const { HuanXinImGroupUpdate } = service({ HuanXinImGroupUpdate: groupCalls.HuanXinImGroupUpdate })

const kinds = {
  self: { title: '修改昵称', label: '昵称', longest: 20 },
  group: { title: '修改群名称', label: '群名称', longest: 30 },
}

/** Gives the user or a group another name. */
export default class MineNickName extends BaseScreen<
  MineNickNameParams,
  { name: string; isSaving: boolean }
> {
  state = { name: this.params.nickname ?? '', isSaving: false }

  private get kind() {
    return kinds[this.params.type ?? 'self']
  }

  private send(name: string) {
    const { groupData, modifyTheImages, selectIndex } = this.params
    if (this.params.type !== 'group') return profileEdit({ nickname: name })
    const { groupId, maxusers, description, headimg, verify } = groupData!
    return HuanXinImGroupUpdate({
      groupId,
      tags: '未设置',
      headimg: modifyTheImages ?? headimg,
      maxusers,
      name,
      description,
      pbl: true,
      verify: selectIndex ?? verify,
    })
  }

  private announce(name: string) {
    const { type, groupData, modifyTheSccess } = this.params
    if (type !== 'group') return emit('nickNameChange', { name })
    modifyTheSccess?.({ type: 'modifyGroupName', name, groupId: groupData!.groupId })
    emit('groupNameChange')
  }

  private save = async () => {
    const name = this.state.name.trim()
    const { longest, label } = this.kind
    if (!stringValidate(name, longest, label)) return
    if (name === this.params.nickname) return this.exitView()
    this.setState({ isSaving: true })
    const { success, message } = await this.send(name)
    this.setState({ isSaving: false })
    if (!success) return toast(message)
    this.announce(name)
    this.exitView()
  }

  renderContentView() {
    const { title, label, longest } = this.kind
    return (
      <FormPage
        status={this.state.isSaving ? 'loading' : 'content'}
        back={this.getBackView()}
        title={title}
        right={this.getPressView('保存', this.save)}
      >
        <Card>
          <View style={styles.row}>
            <AppTextInput
              autoFocus
              value={this.state.name}
              placeholder={`请输入${label}`}
              maxLength={longest}
              clearButtonMode="while-editing"
              returnKeyType="done"
              onSubmitEditing={this.save}
              onChangeText={name => this.setState({ name })}
              style={styles.input}
            />
          </View>
        </Card>
      </FormPage>
    )
  }
}

const styles = StyleSheet.create({
  row: { height: w1(56), paddingHorizontal: w1(16) },
  input: { flex: 1, fontSize: 16, color: colors.title },
})
