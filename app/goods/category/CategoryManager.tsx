import ShoppingBag from 'lucide-react-native/icons/shopping-bag'
import Warehouse from 'lucide-react-native/icons/warehouse'
import { useState } from 'react'
import { InputDialog } from '../../component/dialogs/InputDialog'
import { Page } from '../../component/layout/Page'
import { gated } from '../../component/states/LoginGate'
import { TopTabs } from '../../component/tabs/TopTabs'
import { colors } from '../../component/theme'
import { whyFailed } from '../../core/answer'
import { emit } from '../../core/events'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { type Category, type CategoryKind, GOODS_CATEGORY, SOURCE_CATEGORY } from '../../core/types/category'
import { AlertDialog } from '../../core/utils/alerts'
import { categoryCalls } from '../calls'
import { BottomButtons } from '../list/BottomButtons'
import { type KindChoice, KindSheet } from '../list/KindSheet'
import { CategoryTab } from './CategoryTab'

const { eventType_add, eventType_del } = service(categoryCalls)

const KINDS: KindChoice<CategoryKind>[] = [
  { kind: SOURCE_CATEGORY, label: '仓货分类', Icon: Warehouse, color: colors.main },
  { kind: GOODS_CATEGORY, label: '商品分类', Icon: ShoppingBag, color: colors.warning },
]
const TABS = KINDS.map(({ kind, label }) => ({ key: kind, name: label }))

/** Adds and deletes the categories of the user's own enterprise. */
export default gated(function CategoryManager() {
  const [tab, setTab] = useState<CategoryKind>(SOURCE_CATEGORY)
  /** The open question about a new category: first its kind, then its name. */
  const [asking, setAsking] = useState<'kind' | 'name' | null>(null)
  const [isBusy, setBusy] = useState(false)
  const stopAsking = () => setAsking(null)

  const add = async (name: string) => {
    if (!d.user) return
    if (!name) return toast('请填写分类名称')
    stopAsking()
    setBusy(true)
    const { success, message } = await eventType_add({
      name,
      storeCode: d.user.merchantCode ?? '',
      type: tab,
    })
    setBusy(false)
    toast(success ? '添加分类成功' : `添加分类失败，${whyFailed(message)}`)
    if (success) emit('eventTypeReload', tab)
  }

  const remove = ({ code, name }: Category, type: CategoryKind) =>
    AlertDialog('删除分类', `删除“${name}”后，其中的内容将归入“其他”。`, async () => {
      if (!d.user) return
      setBusy(true)
      const storeCode = d.user.merchantCode ?? ''
      const { success, message } = await eventType_del({ storeCode, codeArray: [JSON.stringify([code])] })
      setBusy(false)
      toast(success ? '删除成功' : `删除失败，${whyFailed(message)}`)
      if (success) emit('eventTypeDelSuccess', { code, type })
    })

  const chooseKind = (kind: CategoryKind) => {
    setTab(kind)
    setAsking('name')
  }

  return (
    <>
      <Page
        title="分类管理"
        back
        status={isBusy ? 'loading' : 'content'}
        scroll={false}
        foot={<BottomButtons buttons={[{ label: '新建分类', onPress: () => setAsking('kind') }]} />}
      >
        <TopTabs
          tabs={TABS}
          selected={tab}
          onSelect={setTab}
          renderPage={kind => <CategoryTab kind={kind} onDelete={category => remove(category, kind)} />}
        />
      </Page>
      <KindSheet
        visible={asking === 'kind'}
        title="选择分类类型"
        choices={KINDS}
        onChoose={chooseKind}
        onClose={stopAsking}
      />
      <InputDialog
        visible={asking === 'name'}
        title={tab === SOURCE_CATEGORY ? '新建仓货分类' : '新建商品分类'}
        placeholder="请输入分类名称"
        maxLength={12}
        onConfirm={add}
        onCancel={stopAsking}
      />
    </>
  )
})
