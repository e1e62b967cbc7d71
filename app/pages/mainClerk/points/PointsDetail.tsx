import { useRef, useState } from 'react'
import type { ChainRecords } from '../../../card/chainMap/chainPoints'
import { BackButton } from '../../../component/bars/BackButton'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { EmptyView } from '../../../component/states/EmptyView'
import { emptyTypes } from '../../../component/states/emptyTypes'
import type { PageState } from '../../../component/states/multiStateConfig'
import { colors } from '../../../component/theme'
import { merchantBranchApi } from '../../../core/branches'
import type { BranchStore } from '../../../core/calls/branches'
import { useMount } from '../../../core/hooks/lifetime'
import { useScreen } from '../../../core/hooks/useScreen'
import { pagedCache } from '../../../core/pagedCache'
import { toast } from '../../../core/toast'
import { LongList } from '../../../large_list/LongList'
import { NO_DATA } from '../api'
import { PointsMap } from './PointsMap'
import { PointsListHeader, PointsStatisticsPanel, StoreRow } from './PointsPanels'
import { getPointsConfig, pointsColors } from './pointsColors'
import type { District } from './pointsRules'

/** An opener that has loaded the chain's records hands them over. */
export interface PointsParams extends Partial<ChainRecords> {
  mainStoreCode?: string
  /** The template of the opener's card, which chooses the colours. */
  styleId?: string
}

const NOTHING = { branchConfigData: [], pageAllStoreData: { list: [] } }

/** The stores of a chain on a map, under them its key figures and the list of stores. */
export default function PointsDetail({
  mainStoreCode: merchantCode = '',
  styleId,
  branchConfigData = [],
  pageAllStoreData,
  merchantConfigData,
}: PointsParams) {
  const { latest, isAsking } = useScreen()
  const [status, setStatus] = useState<PageState>(pageAllStoreData ? 'content' : 'loading')
  const [records, setRecords] = useState<ChainRecords>(
    pageAllStoreData ? { branchConfigData, pageAllStoreData, merchantConfigData } : NOTHING,
  )
  const [hasFailed, setFailed] = useState(false)
  /** The chosen province or city, with its stores; null for the whole country. */
  const [narrowed, setNarrowed] = useState<{ district: District; stores: BranchStore[] } | null>(null)

  /** Asks one call after the other. A failure ends them; what has arrived replaces what was `known`. */
  const load = async (known: ChainRecords) => {
    const chain = { merchantCode }
    const loaded = { ...known }
    setFailed(false)
    try {
      loaded.branchConfigData = await merchantBranchApi.listMerchantListConfig(chain)
      loaded.pageAllStoreData = await merchantBranchApi.pageBranchStoreList(chain)
      loaded.merchantConfigData = await merchantBranchApi.getChainFigures(chain)
      await pagedCache.set('智控地图', loaded, merchantCode)
    } catch (reason) {
      console.info('chain map', reason)
      setFailed(true)
    }
    setRecords(loaded)
    setStatus('content')
  }

  useMount(async () => {
    if (pageAllStoreData) return
    const asked = pagedCache.get({ key: '智控地图', callBackType: 'obj', id: merchantCode })
    const cached: ChainRecords | null = await asked.catch(() => null)
    if (cached) {
      setRecords(cached)
      setStatus('content')
    }
    load(cached ?? NOTHING)
  })

  /** The district that was asked for last. */
  const wanted = useRef<string>(undefined)

  const chooseDistrict = async (district: District | null) => {
    // A second tap on a slow line would drop the answer that is under way.
    if (isAsking() && wanted.current === district?.cityCode) return
    wanted.current = district?.cityCode
    const asked = merchantBranchApi.pageBranchStoreList({
      merchantCode,
      ...(district && {
        districtType: district.level === 'province' ? 'gdProvince' : 'gdCity',
        districtCode: district.cityCode,
      }),
    })
    const page = await latest(asked.catch(() => toast(NO_DATA)))
    if (!page) return
    setNarrowed(district && { district, stores: page.list })
    if (!district) setRecords(now => ({ ...now, pageAllStoreData: page }))
  }

  const district = narrowed?.district ?? null
  const refresh = () => {
    load(records)
    if (district) chooseDistrict(district)
  }
  return (
    <Page
      title={district?.name ?? '全国'}
      back={<BackButton white />}
      barProps={{ backgroundColor: pointsColors.ground, titleColor: colors.onMain, statusBarIsWhite: true }}
      backgroundColor={pointsColors.ground}
      scroll={false}
      status={status}
    >
      <LongList
        items={narrowed?.stores ?? (records.pageAllStoreData.list as BranchStore[])}
        renderItem={store => <StoreRow store={store} />}
        onRefresh={refresh}
        header={
          <>
            <PointsMap records={records} district={district} onChoose={chooseDistrict} />
            <PointsStatisticsPanel look={getPointsConfig(styleId)} figures={records.merchantConfigData} />
            <PointsListHeader district={district?.name} />
          </>
        }
        empty={
          status === 'content' ? (
            <EmptyView
              emptyType={hasFailed ? emptyTypes.ERROR_NOMAL : undefined}
              noticeString="暂无经营点"
              fontColor={pointsColors.heading}
              height={w1(hasFailed ? 240 : 200)}
              callBack={() => load(records)}
            />
          ) : null
        }
      />
    </Page>
  )
}
