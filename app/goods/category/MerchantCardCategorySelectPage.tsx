import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { Card, FormPage } from '../../component/form/FormPage'
import { w1 } from '../../component/screenScale'
import { EmptyView } from '../../component/states/EmptyView'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { whyFailed } from '../../core/answer'
import { agencyCalls } from '../../core/calls/agency'
import { goodsCalls } from '../../core/calls/goods'
import { sourceCalls } from '../../core/calls/sources'
import { useMount } from '../../core/hooks/lifetime'
import { useReply } from '../../core/hooks/useReply'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { type Category, type CategoryEntry, NO_CATEGORY, UNSORTED } from '../../core/types/category'
import { EMPTY_LIST } from '../list/PagedRows'
import { SelectAllBar } from '../list/SelectAllBar'
import { CategoryRow } from './CategoryRow'
import type { CategoryPickerParams } from './pickerParams'

const calls = service({ ...agencyCalls, ...goodsCalls, ...sourceCalls })

interface Listed {
  typeList: Category[]
  allCount?: number
  otherCount?: number
}

const fetchCategories = async (params: CategoryPickerParams): Promise<Listed | null> => {
  const { eventTypeParams, productTypeParams } = params
  if (eventTypeParams?.awaitStatuses) {
    const { agentCode, awaitStatuses: statuses } = eventTypeParams
    const tags = await calls.eventType_agentTagListget({
      agentCode,
      statuses,
      productStatuses: '[1,2,4]',
      self: 0,
    })
    return tags.success ? { typeList: tags.data ?? [] } : null
  }
  const { success, message, data } = await (eventTypeParams
    ? calls.eventType_eventTypeListget(eventTypeParams)
    : calls.eventType_productTypeListget(productTypeParams!))
  if (!success) toast(`获取分类列表失败，${whyFailed(message)}`)
  return success ? { ...data, typeList: data.typeList ?? [] } : null
}

/** Answers the chosen one of an enterprise's categories, or several: `UNSORTED` alone when none was ticked. */
export default function MerchantCardCategorySelectPage(params: CategoryPickerParams) {
  const { merchantCode, eventTypeParams, productTypeParams, bSelects } = params
  const reply = useReply<'MerchantCardCategorySelectPage'>()
  const [listed, setListed] = useState<Listed>({ typeList: [] })
  const [selection, setSelection] = useState(params.categorySelectsList ?? [])
  const [status, setStatus] = useState<'loading' | 'content' | 'error'>('content')
  const isLoading = status === 'loading'
  const { typeList, allCount, otherCount } = listed
  const isChosen = ({ code }: Category) => selection.some(chosen => chosen.code === code)

  const load = async () => {
    if (isLoading || !merchantCode || !(eventTypeParams || productTypeParams)) return
    setStatus('loading')
    const answer = await fetchCategories(params)
    setStatus(answer || typeList.length ? 'content' : 'error')
    if (!answer) return
    setListed(answer)
    setSelection(now => now.flatMap(chosen => answer.typeList.find(({ code }) => code === chosen.code) ?? []))
  }
  useMount(load)

  const toggle = (category: Category) => {
    if (!category.code) return
    const others = selection.filter(({ code }) => code !== category.code)
    setSelection(isChosen(category) ? others : [...others, category])
  }

  const confirm = () => reply((selection.length ? selection : [UNSORTED]).map(entry => ({ ...entry })))

  const entries: (CategoryEntry | false | undefined)[] = [
    params.bShowAllCategory && { code: null, name: '全部分类', count: allCount },
    ...typeList,
    params.bShowNoneCategory && { code: NO_CATEGORY, name: '其他', count: otherCount },
  ]
  const rows = bSelects
    ? typeList.map(category => (
        <CategoryRow
          key={category.code}
          name={category.name}
          count={category.count || undefined}
          isChecked={isChosen(category)}
          onPress={() => toggle(category)}
        />
      ))
    : entries.map(
        entry =>
          entry && (
            <CategoryRow
              key={String(entry.code)}
              name={entry.name}
              count={entry.count || undefined}
              onPress={() => reply([entry])}
            />
          ),
      )

  const isOwn = Boolean(merchantCode) && merchantCode === d.user?.merchantCode
  return (
    <FormPage
      title="查看分类"
      back
      status={status}
      onRetry={load}
      onRefresh={load}
      foot={
        bSelects && (
          <SelectAllBar
            codes={typeList.map(({ code }) => code)}
            selected={selection.map(({ code }) => code)}
            onSelect={codes => setSelection(typeList.filter(({ code }) => codes.includes(code)))}
          >
            <AppText style={styles.count}>
              {selection.some(({ code }) => code) && `已选${selection.length}个`}
            </AppText>
            <BigButton label="选择加入" type="middle" onPress={confirm} />
          </SelectAllBar>
        )
      }
    >
      {typeList.length || isLoading ? (
        <Card>{rows}</Card>
      ) : (
        <>
          {isOwn && <AppText style={styles.banner}>创建分类功能请使用PC后台</AppText>}
          <EmptyView noticeString={EMPTY_LIST} fontColor={colors.muted} />
        </>
      )}
    </FormPage>
  )
}

const styles = StyleSheet.create({
  count: { ...type.note, color: colors.muted },
  banner: {
    ...type.body,
    padding: w1(14),
    textAlign: 'center',
    color: colors.main,
    borderRadius: radius.card,
    backgroundColor: colors.mainSoft,
  },
})
