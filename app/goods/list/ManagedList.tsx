import { type ReactElement, type ReactNode, type Ref, useImperativeHandle, useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { SearchInputBar } from '../../component/search/SearchInputBar'
import { EmptyView } from '../../component/states/EmptyView'
import { MultiStateView } from '../../component/states/MultiStateView'
import { CategoryChipBar } from '../../component/tabs/CategoryChipBar'
import { colors } from '../../component/theme'
import { useMount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { useLatest } from '../../core/hooks/useLatest'
import { useReturn } from '../../core/hooks/useReturn'
import { useScreen } from '../../core/hooks/useScreen'
import { openFor } from '../../core/routing/openFor'
import { NO_CATEGORY } from '../../core/types/category'
import { CYList } from '../../large_list/CYList'
import type { CategoryPickerParams } from '../category/pickerParams'
import { type RowMenuState, rowMenu } from '../row/RowMenu'
import { type Managed, type ManagedRow, ManagedRows, menuKey, PAGE_SIZE, type RowSource } from './ManagedRows'
import { EMPTY_LIST } from './PagedRows'
import { type StatusTab, StatusTabRow } from './StatusTabRow'

/** What a `ManagedList` offers to its rows. */
export interface RowHost {
  menu: RowMenuState
  /** Covers the list until the next page has been answered. */
  showLoading: () => void
  reload: () => void
}

export interface ManagedListHandle {
  /** Loads the chips and the rows of the tab in view again. */
  reload: () => void
  /** The same after something new was made, which stands first. */
  showNew: () => void
  /** The same after a push. */
  follow: () => void
  followOnlyRow: (tabIndex: number) => void
}

interface Props<T, Tab> extends RowSource<T, Tab> {
  ref?: Ref<ManagedListHandle>
  /** False for a delegated enterprise: the counters are those of the user's own. */
  showsCounts: boolean
  /** The place of the tab that shows first. */
  first?: number
  /** Hides the row of tabs: only the first is listed. */
  hidesTabs?: boolean
  pickerParams: (tab: Tab) => CategoryPickerParams
  renderRow: (item: T, tab: Tab, host: RowHost) => ReactElement | null
  /** Drawn between the search and the tabs. */
  links?: ReactNode
  /** Runs with every pull to refresh. */
  onPull?: () => void
}

const renderEmpty = () => <EmptyView noticeString={EMPTY_LIST} fontColor={colors.muted} />

/** Goods or sources under a search field, status tabs and category chips. The rows always match all three. */
export function ManagedList<T extends Managed, Tab extends StatusTab>(props: Props<T, Tab>) {
  const { tabs, showsCounts, hidesTabs, links, onPull, pickerParams, renderRow } = props
  const screen = useScreen()
  const source = useLatest<RowSource<T, Tab>>(props)
  const [{ tabIndex, categories, categoryCode, text, openMenu, isBusy }, rows] = useModel(
    () => new ManagedRows(screen, source, props.first),
  )
  useMount(rows.loadCategories)
  useImperativeHandle(props.ref, () => rows, [rows])
  // The notice of changed sources leads to another list of the same goods, and their form to the freight templates.
  useReturn(rows.comeBack)

  const openPicker = async () => {
    const chosen = await openFor('MerchantCardCategorySelectPage', {
      bShowAllCategory: true,
      bShowNoneCategory: true,
      ...pickerParams(rows.tab),
    })
    if (chosen) rows.chooseCategory(chosen[0].code)
  }

  // Made anew only when its rows may look different: a letter in the search field does not draw them again.
  const list = useMemo(() => {
    const refresh = () => {
      rows.loadCategories()
      onPull?.()
    }
    return (
      <CYList<ManagedRow<T, Tab>>
        ref={rows.list}
        pageLimit={PAGE_SIZE}
        requestNetworkData={rows.loadPage}
        callbackRequestNetworkVoid={rows.hideLoading}
        onRefreshCallBackFunction={refresh}
        renderIndexPath={({ item: { record, tab } }) =>
          renderRow(record, tab, {
            menu: rowMenu(menuKey(record), openMenu, rows.setOpenMenu),
            showLoading: rows.showLoading,
            reload: rows.reload,
          })
        }
        heightForSection={w1(4)}
        waterfallListRenderEmpty={renderEmpty}
        keyboardShouldPersistTaps="handled"
        isShowOffset
      />
    )
  }, [rows, openMenu, renderRow, onPull])

  const others = tabs[tabIndex].hasNoOtherChip ? [] : [{ code: NO_CATEGORY, name: '其他' } as const]
  return (
    <View style={styles.fill}>
      <View style={styles.head}>
        <SearchInputBar
          searchKey={text}
          onChangedContent={rows.changeText}
          search={rows.search}
          placeholderString="请输入商品标题"
          autoFocus={false}
          isShowButton
        />
        {links}
        {!hidesTabs && (
          <StatusTabRow tabs={tabs} selected={tabIndex} onSelect={rows.selectTab} showsCounts={showsCounts} />
        )}
      </View>
      <CategoryChipBar
        data={[{ code: null, name: '全部商品' }, ...categories, ...others]}
        categoryCode={categoryCode}
        changeEventType={rows.chooseCategory}
        onShowAll={categories.length > 2 ? openPicker : undefined}
      />
      <View style={styles.fill}>
        <MultiStateView status={isBusy ? 'loading' : 'content'} renderContentView={() => list} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  head: { backgroundColor: colors.surface },
})
