import { FormPage } from '../../component/form/FormPage'
import { type CategoryList, goodsCalls } from '../../core/calls/goods'
import { useListen } from '../../core/hooks/lifetime'
import { useAnswer } from '../../core/hooks/useAnswer'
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
  const storeCode = d.user?.merchantCode ?? ''
  const { status, data, reload, setData } = useAnswer<CategoryList>(() =>
    kind === SOURCE_CATEGORY
      ? eventType_get({ storeCode, type: SOURCE_CATEGORY })
      : eventType_eventTypeListget({ storeCode, countEvent: 1, excludeEmpty: 0, statuses: '[1,2]' }),
  )
  const { typeList = [], allCount = 0, otherCount = 0 } = data ?? {}
  useListen('eventTypeReload', added => (added === null || added === kind) && reload())
  useListen('eventTypeDelSuccess', ({ code, type }) => {
    if (type !== kind) return
    setData({ allCount, otherCount, typeList: typeList.filter(one => one.code !== code) })
    // What was in it now counts among the others.
    reload()
  })

  return (
    <FormPage status={status === 'init' ? 'loading' : status} onRetry={reload}>
      <CategoryManagePanel
        typeList={typeList}
        allCount={allCount}
        otherCount={otherCount}
        onDelete={onDelete}
      />
    </FormPage>
  )
}
