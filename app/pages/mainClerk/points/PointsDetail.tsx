import type { ChainRecords } from '../../../card/chainMap/chainPoints'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { EmptyView } from '../../../component/states/EmptyView'
import type { PageState } from '../../../component/states/multiStateConfig'
import { colors } from '../../../component/theme'
import { merchantBranchApi } from '../../../core/branches'
import type { BranchStore } from '../../../core/calls/branches'
import { IndexedDB } from '../../../core/pagedCache'
import { toast } from '../../../core/toast'
import { LongList } from '../../../large_list/LongList'
import { BaseScreen } from '../../../shell/BaseScreen'
import { NO_DATA } from '../api'
import { PointsMap } from './PointsMap'
import { PointsListHeader, PointsStatisticsPanel, StoreRow } from './PointsPanels'
import { type District, getPointsConfig } from './pointsRules'

/** An opener that has loaded the chain's records hands them over. */
export interface PointsParams extends Partial<ChainRecords> {
  mainStoreCode?: string
  /** The template of the opener's card, which chooses the colours. */
  styleId?: string
}

interface State {
  status: PageState
  records: ChainRecords
  /** The chosen province or city, with its stores; null for the whole country. */
  narrowed: { district: District; stores: BranchStore[] } | null
}

const GROUND = '#33393E'
const NOTHING = { branchConfigData: [], pageAllStoreData: { list: [] } }

/** The stores of a chain on a map, under them its key figures and the list of stores. */
export default class PointsDetail extends BaseScreen<PointsParams, State> {
  private merchantCode = this.params.mainStoreCode ?? ''

  state: State = { status: 'loading', records: NOTHING, narrowed: null }

  async componentDidMount() {
    const { branchConfigData = [], pageAllStoreData, merchantConfigData } = this.params
    if (pageAllStoreData)
      return this.setState({
        status: 'content',
        records: { branchConfigData, pageAllStoreData, merchantConfigData },
      })
    const cached = await IndexedDB.get({ key: '智控地图', callBackType: 'obj', id: this.merchantCode }).catch(
      () => null,
    )
    if (cached) this.setState({ status: 'content', records: cached })
    this.init()
  }

  /** A failure ends the sequence; what has arrived is shown. */
  private init = async () => {
    const chain = { merchantCode: this.merchantCode }
    const records = { ...this.state.records }
    try {
      records.branchConfigData = await merchantBranchApi.listMerchantListConfig(chain)
      records.pageAllStoreData = await merchantBranchApi.pageBranchStoreList(chain)
      records.merchantConfigData = await merchantBranchApi.getMerchantConfig(chain)
      await IndexedDB.set('智控地图', records, chain.merchantCode)
    } catch (reason) {
      console.info('chain map', reason)
    }
    this.setState({ status: 'content', records })
  }

  private apiGetBranchData = async (district: District | null) => {
    const asked = merchantBranchApi.pageBranchStoreList({
      merchantCode: this.merchantCode,
      ...(district && {
        districtType: district.level === 'province' ? 'gdProvince' : 'gdCity',
        districtCode: district.cityCode,
      }),
    })
    const page = await this.latest(asked.catch(() => toast(NO_DATA)))
    if (!page) return
    if (district) this.setState({ narrowed: { district, stores: page.list } })
    else this.setState({ narrowed: null, records: { ...this.state.records, pageAllStoreData: page } })
  }

  renderContentView() {
    const { status, records, narrowed } = this.state
    const config = getPointsConfig({ storeType: 'branchStore', skinId: this.params.styleId })
    const district = narrowed?.district ?? null
    return (
      <Page
        title={district?.name ?? '全国'}
        back={this.getBackView('bgWhite')}
        barProps={{ backgroundColor: GROUND, titleColor: colors.onMain, statusBarIsWhite: true }}
        backgroundColor={GROUND}
        scroll={false}
        status={status}
      >
        <LongList
          items={narrowed?.stores ?? (records.pageAllStoreData.list as BranchStore[])}
          drawItem={store => <StoreRow config={config} store={store} />}
          header={
            <>
              <PointsMap records={records} district={district} onChoose={this.apiGetBranchData} />
              <PointsStatisticsPanel config={config} figures={records.merchantConfigData} />
              <PointsListHeader config={config} districtLevel={district?.name} />
            </>
          }
          empty={
            status === 'content' ? (
              <EmptyView
                noticeString="暂无经营点"
                fontColor={config.headerTitleFont}
                height={w1(200)}
                callBack={this.init}
              />
            ) : null
          }
        />
      </Page>
    )
  }
}
