import { useRef, useState } from 'react'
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
import { useMount } from '../../core/hooks/lifetime'
import { useAskBeforeLeaving } from '../../core/hooks/useAskBeforeLeaving'
import { useReply } from '../../core/hooks/useReply'
import { useScreen } from '../../core/hooks/useScreen'
import { toast } from '../../core/toast'
import type { NewsTypeRecord } from '../../core/types/news'
import { AlertDialog } from '../../core/utils/alerts'
import { FormSection, SectionAction } from '../parts/FormSection'
import { NewsTypeChip } from './NewsTypeChip'
import { isCustomType, LONGEST_NAME, nameRefusal, newsTypeApi, sortOfNewType } from './newsTypes'
import { TypeDragGrid } from './TypeDragGrid'

export interface MerchantNewsTypeManagerParams {
  permissionCode?: string
  /** Shown until the answer comes. */
  typeDataArr?: NewsTypeRecord[]
  tagCode?: string | null
}

interface ChipsProps {
  types: NewsTypeRecord[]
  onPick: (picked: NewsTypeRecord) => void
}

const TypeChips = ({ types, onPick }: ChipsProps) => (
  <View style={styles.chips}>
    {types.map((one, index) => (
      <NewsTypeChip
        key={one.id}
        index={index}
        name={one.typeName}
        bIsDefType={!isCustomType(one)}
        selectOnPress={() => onPick(one)}
      />
    ))}
  </View>
)

/** Adds, renames, orders and deletes an enterprise's own types of posts. A tap on a type answers it. */
export default function MerchantNewsTypeManager({
  permissionCode,
  typeDataArr = [],
  tagCode,
}: MerchantNewsTypeManagerParams) {
  const { latest } = useScreen()
  const reply = useReply<'MerchantNewsTypeManager'>()
  const [status, setStatus] = useState<PageState>('loading')
  const [types, setTypes] = useState(typeDataArr)
  const [isEditing, setEditing] = useState(false)
  /** Ids of the custom types as they were dragged; not saved yet. */
  const [order, setOrder] = useState<string[]>([])
  const nameDialog = useRef<InputAlertHandle>(null)
  const renamed = useRef<NewsTypeRecord>(null)
  const saved = types.filter(isCustomType)
  const custom = [...saved].sort((a, b) => order.indexOf(a.id) - order.indexOf(b.id))
  const isMoved = saved.some((one, place) => one !== custom[place])
  const leave = useAskBeforeLeaving({ isEdited: isMoved })

  const load = async () => {
    setStatus('loading')
    const answer = await latest(
      newsTypeApi.bizUserMerchantNewTypeList({ merchantCode: permissionCode, tagCode }),
    )
    if (!answer) return
    if (!answer.success) {
      toast(answer.message)
      return setStatus('error')
    }
    setTypes(answer.data)
    setEditing(now => now && answer.data.some(isCustomType))
    setStatus('content')
  }
  useMount(load)

  const change = async (request: Promise<Answer<unknown>>, done?: () => void) => {
    setStatus('loading')
    const { success, message } = await request
    if (!success) {
      toast(message)
      return setStatus('content')
    }
    emit('merchantNewsTypeReload')
    // Posts show their type's name, and those of a deleted type get another one.
    emit('merchantNewReLoad')
    await load()
    done?.()
  }

  const askName = (type: NewsTypeRecord | null) => {
    renamed.current = type
    nameDialog.current?.showInput(type?.typeName)
  }

  const saveName = (typeName: string) => {
    const { current: type } = renamed
    const refusal = nameRefusal(typeName, types, !type)
    if (refusal) return toast(refusal)
    change(
      type
        ? newsTypeApi.bizUserMerchantNewTypeDefEdit(type.id, typeName, 0, permissionCode)
        : newsTypeApi.bizUserMerchantNewTypeDefAdd(typeName, sortOfNewType(types), permissionCode),
    )
  }

  const askDelete = (index: number) => {
    const { id, typeName } = custom[index]
    AlertDialog('删除动态分类', `删除“${typeName}”后，其中的动态将移入默认分类。`, () =>
      change(newsTypeApi.bizUserMerchantNewTypeDefDel(id, permissionCode), () =>
        emit('merchantNewsTypeDel', id),
      ),
    )
  }

  const pick = (picked: NewsTypeRecord) => (isMoved ? toast('请先点“完成”，保存分类的顺序') : reply(picked))

  const finishEditing = () => {
    setEditing(false)
    setOrder([])
  }

  const toggleEditing = () => {
    if (status !== 'content') return
    if (!isEditing) return custom.length ? setEditing(true) : toast('暂无自定义分类')
    if (!isMoved) return finishEditing()
    const ordered = custom.map((one, sort) => ({ ...one, sort }))
    change(newsTypeApi.bizUserMerchantNewTypeDefSave(ordered, permissionCode), finishEditing)
  }

  return (
    <>
      <FormPage
        back={leave}
        title="动态分类"
        right={
          <BarButton guard={0} onPress={toggleEditing}>
            {isEditing ? '完成' : '编辑'}
          </BarButton>
        }
        status={status}
        onRetry={load}
        scrollProps={{ scrollEnabled: !isEditing }}
      >
        {isEditing ? (
          <FormSection title="自定义分类（长按可拖动排序）">
            <TypeDragGrid
              types={custom}
              onOrder={dragged => setOrder(dragged.map(({ id }) => id))}
              onTap={askName}
              onDelete={askDelete}
            />
          </FormSection>
        ) : (
          <FormSection
            title="自定义分类"
            action={<SectionAction label="新增" onPress={() => askName(null)} />}
          >
            {custom.length ? (
              <TypeChips types={custom} onPick={reply} />
            ) : (
              <AppText style={styles.none}>暂无自定义分类</AppText>
            )}
          </FormSection>
        )}
        <FormSection title="平台默认分类" note="不可编辑">
          <TypeChips types={types.filter(one => !isCustomType(one))} onPick={pick} />
        </FormSection>
      </FormPage>
      <InputAlert
        ref={nameDialog}
        title="分类名称"
        placeholder="填写分类名称"
        maxLength={LONGEST_NAME}
        bShowMaxLength
        onPressSure={saveName}
      />
    </>
  )
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap' },
  none: { paddingVertical: w1(12), textAlign: 'center', color: colors.hint },
})
