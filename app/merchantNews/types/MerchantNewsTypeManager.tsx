import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { BarButton } from '../../component/bars/BarButton'
import { InputAlert, type InputAlertHandle } from '../../component/dialogs/InputAlert'
import { FormPage } from '../../component/form/FormPage'
import { w1 } from '../../component/screenScale'
import type { PageState } from '../../component/states/multiStateConfig'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'
import type { Answer } from '../../core/call'
import { emit } from '../../core/events'
import { toast } from '../../core/toast'
import type { NewsTypeRecord } from '../../core/types/news'
import { AlertDialog } from '../../core/utils/alerts'
import { BaseScreen } from '../../shell/BaseScreen'
import { FormSection, SectionAction } from '../parts/FormSection'
import { NewsTypeChip } from './NewsTypeChip'
import { isCustomType, LONGEST_NAME, nameRefusal, newsTypeApi, sortOfNewType } from './newsTypes'
import { TypeDragGrid } from './TypeDragGrid'

export interface MerchantNewsTypeManagerParams {
  permissionCode?: string
  /** Shown until the answer comes. */
  typeDataArr?: NewsTypeRecord[]
  tagCode?: string | null
  selectTypeOnPress?: (picked: NewsTypeRecord) => void
}

interface State {
  status: PageState
  typeDataArr: NewsTypeRecord[]
  bIsEdit: boolean
  /** Ids of the custom types as they were dragged; not saved yet. */
  order: string[]
}

/** Adds, renames, orders and deletes an enterprise's own types of posts. */
export default class MerchantNewsTypeManager extends BaseScreen<MerchantNewsTypeManagerParams, State> {
  state: State = { status: 'loading', typeDataArr: this.params.typeDataArr ?? [], bIsEdit: false, order: [] }
  private nameDialog = createRef<InputAlertHandle>()
  private renamed: NewsTypeRecord | null = null

  componentDidMount() {
    this.load()
  }

  private get typeCusDataArr() {
    const { typeDataArr, order } = this.state
    return typeDataArr.filter(isCustomType).sort((a, b) => order.indexOf(a.id) - order.indexOf(b.id))
  }

  private load = async () => {
    const { permissionCode, tagCode } = this.params
    this.setState({ status: 'loading' })
    const answer = await this.latest(
      newsTypeApi.bizUserMerchantNewTypeList({ merchantCode: permissionCode, tagCode }),
    )
    if (!answer) return
    if (!answer.success) {
      toast(answer.message)
      return this.setState({ status: 'error' })
    }
    const typeDataArr = answer.data
    this.setState(({ bIsEdit }) => ({
      status: 'content',
      typeDataArr,
      bIsEdit: bIsEdit && typeDataArr.some(isCustomType),
    }))
  }

  private async change(request: Promise<Answer<unknown>>, done?: () => void) {
    this.setState({ status: 'loading' })
    const { success, message } = await request
    if (!success) {
      toast(message)
      return this.setState({ status: 'content' })
    }
    emit('merchantNewsTypeReload')
    await this.load()
    done?.()
  }

  private askName = (renamed: NewsTypeRecord | null) => {
    this.renamed = renamed
    this.nameDialog.current?.showInput(renamed?.typeName)
  }

  private saveName = (typeName: string) => {
    const { renamed } = this
    const { typeDataArr } = this.state
    const { permissionCode } = this.params
    const refusal = nameRefusal(typeName, typeDataArr, !renamed)
    if (refusal) return toast(refusal)
    this.change(
      renamed
        ? newsTypeApi.bizUserMerchantNewTypeDefEdit(renamed.id, typeName, 0, permissionCode)
        : newsTypeApi.bizUserMerchantNewTypeDefAdd(typeName, sortOfNewType(typeDataArr), permissionCode),
    )
  }

  private askDelete = (index: number) => {
    const { id, typeName } = this.typeCusDataArr[index]
    AlertDialog('删除动态分类', `删除“${typeName}”后，其中的动态将移入默认分类。`, () =>
      this.change(newsTypeApi.bizUserMerchantNewTypeDefDel(id, this.params.permissionCode), () =>
        emit('merchantNewsTypeDel', id),
      ),
    )
  }

  private toggleEdit = () => {
    const { status, bIsEdit, typeDataArr } = this.state
    const wanted = this.typeCusDataArr
    if (status !== 'content') return
    if (!bIsEdit) return wanted.length ? this.setState({ bIsEdit: true }) : toast('暂无自定义分类')
    const finish = () => this.setState({ bIsEdit: false, order: [] })
    if (typeDataArr.filter(isCustomType).every((one, place) => one === wanted[place])) return finish()
    const ordered = wanted.map((one, sort) => ({ ...one, sort }))
    this.change(newsTypeApi.bizUserMerchantNewTypeDefSave(ordered, this.params.permissionCode), finish)
  }

  private renderChips(types: NewsTypeRecord[]) {
    const pick = (picked: NewsTypeRecord) => {
      this.params.selectTypeOnPress?.(picked)
      this.exitView()
    }
    return (
      <View style={styles.chips}>
        {types.map((one, index) => (
          <NewsTypeChip
            key={one.id}
            index={index}
            name={one.typeName}
            bIsDefType={!isCustomType(one)}
            selectOnPress={() => pick(one)}
          />
        ))}
      </View>
    )
  }

  renderContentView() {
    const { status, bIsEdit, typeDataArr } = this.state
    const custom = this.typeCusDataArr
    const toggle = (
      <BarButton guard={0} onPress={this.toggleEdit}>
        {bIsEdit ? '完成' : '编辑'}
      </BarButton>
    )
    return (
      <>
        <FormPage
          title="动态分类"
          back={this.getBackView()}
          right={toggle}
          status={status}
          onRetry={this.load}
          scrollProps={{ scrollEnabled: !bIsEdit }}
        >
          {bIsEdit ? (
            <FormSection title="自定义分类（长按可拖动排序）">
              <TypeDragGrid
                types={custom}
                onOrder={types => this.setState({ order: types.map(({ id }) => id) })}
                onTap={this.askName}
                onDelete={this.askDelete}
              />
            </FormSection>
          ) : (
            <FormSection
              title="自定义分类"
              action={<SectionAction label="新增" onPress={() => this.askName(null)} />}
            >
              {custom.length ? (
                this.renderChips(custom)
              ) : (
                <AppText style={styles.none}>暂无自定义分类</AppText>
              )}
            </FormSection>
          )}
          <FormSection title="平台默认分类" note="不可编辑">
            {this.renderChips(typeDataArr.filter(one => !isCustomType(one)))}
          </FormSection>
        </FormPage>
        <InputAlert
          ref={this.nameDialog}
          title="分类名称"
          placeholder="填写分类名称"
          maxLength={LONGEST_NAME}
          bShowMaxLength
          onPressSure={this.saveName}
        />
      </>
    )
  }
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap' },
  none: { paddingVertical: w1(12), textAlign: 'center', color: colors.hint },
})
