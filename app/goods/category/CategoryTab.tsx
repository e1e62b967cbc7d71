import { useState } from 'react'
import { FormPage } from '../../component/form/FormPage'
import { type CategoryList, goodsCalls } from '../../core/calls/goods'
import { useListen, useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { type Category, type CategoryKind, SOURCE_CATEGORY } from '../../core/types/category'
import { categoryCalls } from '../calls'
import { CategoryManagePanel } from './CategoryManagePanel'

const { eventType_get, eventType_eventTypeListget } = service({ ...categoryCalls, ...goodsCalls })

interface Props {
  kind: CategoryKind
  onDelete: (category: Category) => void
}

/** The categories of one kind in the category manager. */
export function CategoryTab({ kind, onDelete }: Props) {
  const { latest } = useScreen()
  const [listed, setListed] = useState<CategoryList>({ typeList: [], allCount: 0, otherCount: 0 })
  const [isLoading, setLoading] = useState(true)

  const load = async () => {
    const storeCode = d.user?.merchantCode ?? ''
    setLoading(true)
    const answer = await latest(
      kind === SOURCE_CATEGORY
        ? eventType_get({ storeCode, type: SOURCE_CATEGORY })
        : eventType_eventTypeListget({ storeCode, countEvent: 1, excludeEmpty: 0, statuses: '[1,2]' }),
    )
    if (answer?.success) setListed(answer.data)
    if (answer) setLoading(false)
  }
  useMount(load)
  useListen('eventTypeReload', added => (added === null || added === kind) && load())
  useListen('eventTypeDelSuccess', ({ code, type }) => {
    if (type === kind)
      setListed(now => ({ ...now, typeList: now.typeList?.filter(one => one.code !== code) }))
  })

  const { typeList = [], allCount, otherCount } = listed
  return (
    <FormPage status={isLoading ? 'loading' : 'content'}>
      <CategoryManagePanel
        typeList={typeList}
        allCount={allCount}
        otherCount={otherCount}
        onDelete={onDelete}
      />
    </FormPage>
  )
}
