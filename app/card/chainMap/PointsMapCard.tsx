import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { merchantBranchApi } from '../../core/branches'
import { useChange, useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { pagedCache } from '../../core/pagedCache'
import { openView } from '../../core/routing/open'
import { ChainChart } from './ChainChart'
import { type ChainRecords, chainPoints } from './chainPoints'

interface Props {
  /** The main store. */
  code: string
  /** Counts the pulls of the page. Each loads the records again. */
  pulls?: number
  /** Told once the chart has its data. */
  getEchantShowState?: (shows: true) => void
  navOperatingPoint?: (options: ChainRecords & { mainStoreCode: string }) => void
}

const loadChain = async (merchantCode: string): Promise<ChainRecords> => ({
  branchConfigData: await merchantBranchApi.listMerchantListConfig({ merchantCode }),
  pageAllStoreData: await merchantBranchApi.pageBranchStoreList({ merchantCode }),
  merchantConfigData: await merchantBranchApi.getChainFigures({ merchantCode }),
})

/** How far a chain of stores reaches. It shows what was cached, then what the platform answers. */
export function PointsMapCard({
  code,
  pulls,
  getEchantShowState,
  navOperatingPoint = options => openView('PointsDetail', options),
}: Props) {
  const [records, setRecords] = useState<ChainRecords | null>(null)
  const { latest } = useScreen()
  const load = async () => {
    const fresh = await latest(loadChain(code).catch(() => null))
    if (!fresh) return
    setRecords(fresh)
    pagedCache.set('智控地图', fresh, code)
  }
  const start = async () => {
    const asked = pagedCache.get({ key: '智控地图', callBackType: 'obj', id: code })
    setRecords(await latest(asked.catch(() => null)))
    load()
  }
  useMount(start)
  useChange(code, start)
  useChange(pulls, load)
  useEffect(() => {
    if (records) getEchantShowState?.(true)
  }, [records, getEchantShowState])

  if (!records) return <View style={[styles.card, { height: w1(267) }]} />
  const chain = chainPoints(records)
  if (chain.isEmptyByMap && !chain.hasAmapGeo) return null
  const number = (count: number) => <AppText style={styles.number}>{String(count)}</AppText>
  return (
    <Press
      activeOpacity={0.8}
      onPress={() => navOperatingPoint({ ...records, mainStoreCode: code })}
      style={styles.card}
    >
      {chain.hasAmapGeo && (
        <AppText style={type.body}>
          覆盖全国{number(chain.provinceNumber)}个省{number(chain.cityNumber)}个市，遍布
          {number(chain.pointNumber)}个经营点
        </AppText>
      )}
      <ChainChart {...chain} />
      <AppText style={[type.note, { color: colors.main }]}>查看更多经营点</AppText>
    </Press>
  )
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: w1(6),
    marginHorizontal: w1(15),
    marginBottom: w1(12),
    paddingVertical: w1(16),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  number: { ...type.heading, color: colors.main },
})
