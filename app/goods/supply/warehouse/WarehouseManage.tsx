import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BarButton } from '../../../component/bars/BarButton'
import { Page } from '../../../component/layout/Page'
import { SelectableRow } from '../../../component/lists/SelectableRow'
import { w1 } from '../../../component/screenScale'
import { whyFailed } from '../../../core/answer'
import { merchantCalls } from '../../../core/calls/merchants'
import { emit } from '../../../core/events'
import { useListen, useMount } from '../../../core/hooks/lifetime'
import { useScreen } from '../../../core/hooks/useScreen'
import { merchantCanUpgrade } from '../../../core/merchantTypes'
import { merchantUpgradePage } from '../../../core/routing/checkin'
import { service } from '../../../core/service'
import { toast } from '../../../core/toast'
import type { Enterprise } from '../../../core/types/enterprise'
import type { SourceRecord } from '../../../core/types/source'
import { AlertDialog } from '../../../core/utils/alerts'
import { toggledIn } from '../../../core/utils/lists'
import { UpgradeBanner } from '../../../pages/mainMine/enterprise/workbench/Banners'
import { BottomButtons } from '../../list/BottomButtons'
import { SelectAllBar } from '../../list/SelectAllBar'
import { useRowState } from '../../list/useRowState'
import { OptionButtonView } from '../../row/OptionButtonView'
import { rowMenu } from '../../row/RowMenu'
import { SourceRow } from '../../row/SourceRow'
import type { CommandProgress } from '../../sourceCommands'
import { supplyCalls } from '../calls'
import { SourceKindSheet } from '../sources/SourceKindSheet'
import { useWarehouse, type WarehouseParams } from './useWarehouse'
import { WarehouseItem } from './WarehouseItem'
import { WarehouseRows } from './WarehouseRows'

const { productsSelectCancel, merchantInfo } = service({
  ...supplyCalls,
  merchantInfo: merchantCalls.merchantInfo,
})

/**
 * The list reloads on these events. Publishing own goods can change the stock, template and weights of a
 * source, and an edit starts from the record of the list.
 */
const CHANGE_EVENTS = ['productUpdateAgent', 'ActivityNewSuccess'] as const
const ENTERPRISE_EVENTS = ['merchantUpgrade', 'ProductSourceNew', ...CHANGE_EVENTS] as const

/** All sources of an enterprise, whether or not they are offered to agents. */
export default function WarehouseManage(params: WarehouseParams) {
  const { permissionCode } = params
  const { latest } = useScreen()
  const warehouse = useWarehouse(params, {
    sourceTypes: '["self_sell","agent"]',
    statuses: '[1,2,4]',
    firstIndex: 1,
    hasCategories: true,
  })
  const { storeCode, reload } = warehouse
  const { paging } = warehouse.pages
  const [merchantData, setMerchantData] = useState<Enterprise | null>(null)
  const [isBusy, setBusy] = useState(false)
  const [isEditing, setEditing] = useState(false)
  const [isChoosingKind, setChoosingKind] = useState(false)
  const [openMenu, setOpenMenu] = useRowState<string | null>(paging, null)
  /** Codes of the ticked sources. */
  const [selected, setSelected] = useRowState<string[]>(paging, [])
  const codes = paging.items.map(({ code }) => code)

  const loadEnterprise = async () => {
    if (!storeCode) return
    const answer = await latest(merchantInfo(storeCode))
    if (answer?.success) setMerchantData(answer.data)
  }
  useMount(loadEnterprise)
  useListen(CHANGE_EVENTS, reload)
  useListen(ENTERPRISE_EVENTS, loadEnterprise)

  const progress: CommandProgress = {
    onStart: () => setBusy(true),
    onEnd: hasChanged => {
      setBusy(false)
      // The event reloads this list, and the list of offered sources under it.
      if (hasChanged) emit('productUpdateAgent')
    },
  }

  const toggleEdit = () => {
    setEditing(!isEditing)
    setSelected([])
    setOpenMenu(null)
  }

  const deleteSelected = () => {
    if (!selected.length) return toast('请选择仓储')
    const inOrder = codes.filter(code => selected.includes(code))
    AlertDialog(`是否删除仓储(${inOrder.length})`, '仓储相关的商品将会受到影响，请谨慎操作', async () => {
      progress.onStart()
      const { success, message } = await productsSelectCancel(JSON.stringify(inOrder))
      toast(success ? '删除仓储成功' : `删除仓储失败 ${whyFailed(message)}`)
      progress.onEnd(true)
    })
  }

  const renderRow = (source: SourceRecord) => {
    const menu = rowMenu(source.code, openMenu, setOpenMenu)
    if (!isEditing) return <WarehouseItem {...params} data={source} host={{ ...progress, menu }} />
    const toggle = () => setSelected(toggledIn(selected, source.code))
    return (
      <SelectableRow label={source.name} isSelected={selected.includes(source.code)} onToggle={toggle}>
        <SourceRow data={source} onPress={toggle} />
      </SelectableRow>
    )
  }

  const foot = isEditing ? (
    <SelectAllBar codes={codes} selected={selected} onSelect={setSelected}>
      <OptionButtonView status="删除" pas="main" optionHandle={deleteSelected} />
    </SelectAllBar>
  ) : (
    <BottomButtons buttons={[{ label: '新建仓储', onPress: () => setChoosingKind(true) }]} />
  )
  return (
    <>
      <Page
        title="仓储管理"
        back
        right={
          <BarButton guard={0} onPress={toggleEdit}>
            {isEditing ? '完成' : '管理'}
          </BarButton>
        }
        status={isBusy ? 'loading' : 'content'}
        scroll={false}
        foot={foot}
      >
        {merchantData && !permissionCode && merchantCanUpgrade() && (
          <View style={styles.banner}>
            <UpgradeBanner onPress={() => merchantUpgradePage()} />
          </View>
        )}
        <WarehouseRows
          warehouse={warehouse}
          renderItem={renderRow}
          onScroll={() => openMenu && setOpenMenu(null)}
          onPull={loadEnterprise}
        />
      </Page>
      <SourceKindSheet
        visible={isChoosingKind}
        onClose={() => setChoosingKind(false)}
        merchantData={merchantData}
        permissionCode={permissionCode}
        sourceTypes="self_sell"
      />
    </>
  )
}

const styles = StyleSheet.create({ banner: { paddingTop: w1(12) } })
