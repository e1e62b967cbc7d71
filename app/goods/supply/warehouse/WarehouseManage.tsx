import { StyleSheet, View } from 'react-native'
import { BarButton } from '../../../component/bars/BarButton'
import { Press } from '../../../component/buttons/Press'
import { SelectedMark } from '../../../component/inputs/SelectedMark'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { merchantCalls } from '../../../core/calls/merchants'
import { emit } from '../../../core/events'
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
import { OptionButtonView } from '../../row/OptionButtonView'
import { rowMenu } from '../../row/RowMenu'
import { SourceRow } from '../../row/SourceRow'
import type { CommandProgress } from '../../sourceCommands'
import { supplyCalls } from '../calls'
import { SourceKindSheet } from '../sources/SourceKindSheet'
import { WarehouseItem } from './WarehouseItem'
import { WarehouseList, type WarehouseListSetup } from './WarehouseList'

const { productsSelectCancel, merchantInfo } = service({
  ...supplyCalls,
  merchantInfo: merchantCalls.merchantInfo,
})

interface State {
  merchantData: Enterprise | null
  isBusy: boolean
  openMenu: string | null
  bIsEdit: boolean
  /** Codes of the ticked sources. */
  selected: string[]
  bShowProductNewPop: boolean
}

/** All sources of an enterprise, whether or not they are offered to agents. */
export default class WarehouseManage extends WarehouseList<State> {
  state: State = {
    merchantData: null,
    isBusy: false,
    openMenu: null,
    bIsEdit: false,
    selected: [],
    bShowProductNewPop: false,
  }
  protected setup: WarehouseListSetup = {
    sourceTypes: '["self_sell","agent"]',
    statuses: '[1,2,4]',
    firstIndex: 1,
    hasCategories: true,
  }

  private progress: CommandProgress = {
    onStart: () => this.setState({ isBusy: true }),
    onEnd: hasChanged => {
      this.setState({ isBusy: false })
      // The event reloads this list, and the list of offered sources under it.
      if (hasChanged) emit('productUpdateAgent')
    },
  }

  componentDidMount() {
    super.componentDidMount()
    this.listen('productUpdateAgent', () => this.reload())
    // Publishing own goods can change the stock, template and weights, which an edit starts from.
    this.listen('ActivityNewSuccess', () => this.reload())
  }

  protected onPaging() {
    this.setState({ selected: [], openMenu: null })
  }

  protected reload() {
    super.reload()
    this.loadEnterprise()
  }

  private loadEnterprise = async () => {
    if (!this.storeCode) return
    const answer = await this.latest(merchantInfo(this.storeCode), 'enterprise')
    if (answer?.success) this.setState({ merchantData: answer.data })
  }

  private get codes() {
    return this.pager.paging.items.map(({ code }) => code)
  }

  private get isAllSelected() {
    const { codes } = this
    return codes.length > 0 && codes.every(code => this.state.selected.includes(code))
  }

  private setOpenMenu = (openMenu: string | null) => {
    if (openMenu !== this.state.openMenu) this.setState({ openMenu })
  }

  private toggleEdit = () =>
    this.setState(({ bIsEdit }) => ({ bIsEdit: !bIsEdit, selected: [], openMenu: null }))
  private toggleAll = () => this.setState({ selected: this.isAllSelected ? [] : this.codes })

  private toggle(code: string) {
    this.setState(({ selected }) => ({
      selected: toggledIn(selected, code),
    }))
  }

  private deleteSelected = () => {
    const codes = this.codes.filter(code => this.state.selected.includes(code))
    if (!codes.length) return toast('请选择仓储')
    AlertDialog(`是否删除仓储(${codes.length})`, '仓储相关的商品将会受到影响，请谨慎操作', async () => {
      this.progress.onStart()
      const { success, message } = await productsSelectCancel(JSON.stringify(codes))
      toast(success ? '删除仓储成功' : `删除仓储失败 ${message}`)
      this.progress.onEnd(success)
    })
  }

  protected renderRow(source: SourceRecord) {
    const { bIsEdit, selected, openMenu } = this.state
    if (!bIsEdit)
      return (
        <WarehouseItem
          {...this.params}
          data={source}
          host={{ ...this.progress, menu: rowMenu(source.code, openMenu, this.setOpenMenu) }}
        />
      )
    const isSelected = selected.includes(source.code)
    const toggle = () => this.toggle(source.code)
    return (
      <View style={styles.row}>
        <Press
          guard={0}
          role="checkbox"
          aria-checked={isSelected}
          accessibilityLabel={source.name}
          hitSlop={{ right: w1(16) }}
          onPress={toggle}
          style={styles.tick}
        >
          <SelectedMark size={w1(20)} selected={isSelected} />
        </Press>
        <View style={styles.card}>
          <SourceRow data={source} onPress={toggle} />
        </View>
      </View>
    )
  }

  private renderFoot() {
    if (!this.state.bIsEdit)
      return (
        <BottomButtons
          buttons={[{ label: '新建仓储', onPress: () => this.setState({ bShowProductNewPop: true }) }]}
        />
      )
    return (
      <SelectAllBar isAll={this.isAllSelected} onToggle={this.toggleAll}>
        <OptionButtonView status="删除" pas="main" optionHandle={this.deleteSelected} />
      </SelectAllBar>
    )
  }

  renderContentView() {
    const { permissionCode } = this.params
    const { merchantData, isBusy, bIsEdit, bShowProductNewPop } = this.state
    return (
      <>
        <Page
          title="仓储管理"
          back={this.getBackView()}
          right={
            <BarButton guard={0} onPress={this.toggleEdit}>
              {bIsEdit ? '完成' : '管理'}
            </BarButton>
          }
          status={isBusy ? 'loading' : 'content'}
          scroll={false}
          foot={this.renderFoot()}
        >
          {merchantData && !permissionCode && merchantCanUpgrade() && (
            <View style={styles.banner}>
              <UpgradeBanner onPress={() => merchantUpgradePage()} />
            </View>
          )}
          {this.renderList({ onScroll: () => this.setOpenMenu(null), onPull: this.loadEnterprise })}
        </Page>
        <SourceKindSheet
          visible={bShowProductNewPop}
          onClose={() => this.setState({ bShowProductNewPop: false })}
          merchantData={merchantData}
          permissionCode={permissionCode}
          sourceTypes="self_sell"
        />
      </>
    )
  }
}

const styles = StyleSheet.create({
  banner: { paddingTop: w1(12) },
  row: { flexDirection: 'row' },
  tick: { justifyContent: 'center', paddingLeft: w1(16), paddingBottom: w1(12) },
  card: { flex: 1 },
})
