import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BarButton } from '../../component/bars/BarButton'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { gated } from '../../component/states/LoginGate'
import { TagChips } from '../../component/tabs/TagChips'
import { colors } from '../../component/theme'
import { catalogueCalls } from '../../core/calls/catalogue'
import { historyCalls } from '../../core/calls/history'
import { useListen, useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { Tag } from '../../core/types/basics'
import { AlertDialog } from '../../core/utils/alerts'
import { GoodsWaterfall, type GoodsWaterfallHandle } from '../merchantDragonList/GoodsWaterfall'

const { getBrowseRecordLists, getFavoritesList, clearBrowRecord } = service(historyCalls)
const { taskTagList } = service(catalogueCalls)

export interface BrowseRecordParams {
  /** `browse` shows the history, `collection` the favourite goods. */
  typeTxt?: string
  /** The category to begin with. */
  tagCode?: string
}

const ALL: Tag = { code: 'all', name: '全部' }
const NO_ENTRIES = { list: [], index: 1, limit: 0, page: 0, count: 0 }

/** The goods that the user has looked at, by category. */
export default gated(function MyBrowseRecordLists({ typeTxt, tagCode }: BrowseRecordParams) {
  const { latest } = useScreen()
  const [tabs, setTabs] = useState<Tag[]>([])
  const [query, setQuery] = useState({ catalog: ALL.code })
  /** The category whose goods showed last: one that fails to load gives way to it. */
  const answered = useRef(ALL.code)
  const hasGoods = useRef(false)
  const goods = useRef<GoodsWaterfallHandle>(null)
  const isCollection = typeTxt === 'collection'

  const select = (catalog: string) => setQuery({ catalog })
  const reload = () => setQuery(now => ({ ...now }))
  useListen('cancelCollection', () => goods.current?.update())

  const loadTabs = async () => {
    const answer = await latest(
      taskTagList({ rootCode: 'productBrowsingHistory', userId: d.user?.id }),
      'tabs',
    )
    if (!answer) return
    if (!answer.success) return toast('获取分类列表失败！')
    const loaded = [ALL, ...(answer.data.subs ?? []).filter(({ code }) => code !== 'official')]
    setTabs(loaded)
    if (tagCode && !tabs.length && loaded.some(({ code }) => code === tagCode)) select(tagCode)
  }
  useMount(loadTabs)

  const fetchPage = async (index: number) => {
    const { catalog } = query
    const wanted = { catalog, index }
    const answer = await latest(
      typeTxt === 'browse'
        ? getBrowseRecordLists({ ...wanted, userId: d.user?.id, recordType: 1 })
        : getFavoritesList(wanted),
    )
    if (!answer) return null
    if (!answer.success) {
      toast('获取列表失败')
      if (catalog !== answered.current) select(answered.current)
      return answer
    }
    const data = answer.data ?? NO_ENTRIES
    const list = (data.list ?? []).map(({ orderEvent }) => orderEvent)
    answered.current = catalog
    if (index === 1) hasGoods.current = list.length > 0
    return { ...answer, data: { ...data, list } }
  }

  const clear = async () => {
    const { success } = await clearBrowRecord({ userId: d.user?.id, recordType: 0 })
    if (!success) return
    toast('清空完成')
    reload()
  }

  const askToClear = () => {
    if (!hasGoods.current) return toast('没有可清空的活动哦！')
    AlertDialog('提示', '确定清空所有足迹吗？', clear, null, '删除')
  }

  return (
    <Page
      back
      title={isCollection ? '我的收藏' : '浏览记录'}
      right={!isCollection && <BarButton onPress={askToClear}>一键清空</BarButton>}
      scroll={false}
    >
      <View style={styles.tabs}>
        <TagChips
          chips={tabs}
          selected={tabs.findIndex(({ code }) => code === query.catalog)}
          onSelect={index => select(tabs[index].code)}
        />
      </View>
      <GoodsWaterfall
        ref={goods}
        fetchPage={fetchPage}
        query={query}
        onRefreshCallBackFunction={loadTabs}
        evenRows
        shares
        footer="text"
      />
    </Page>
  )
})

const styles = StyleSheet.create({
  tabs: { marginBottom: w1(8), paddingHorizontal: w1(4), backgroundColor: colors.surface },
})
