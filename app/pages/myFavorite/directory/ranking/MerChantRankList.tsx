import Trophy from 'lucide-react-native/icons/trophy'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BackButton } from '../../../../component/bars/BackButton'
import { Page } from '../../../../component/layout/Page'
import { w1 } from '../../../../component/screenScale'
import { AppText } from '../../../../component/text/AppText'
import { colors, type } from '../../../../component/theme'
import { ROOT_TAG } from '../../../../core/appConstants'
import { d } from '../../../../core/state'
import type { Scope } from '../../../../core/types/directory'
import { ColouredHeader } from '../../ColouredHeader'
import { MerchantList } from '../../MerchantList'
import { merchantPages } from '../../merchantPages'
import { directoryApi } from '../directoryApi'
import { RegionPicker } from '../region/RegionPicker'
import { type Region, regionParams } from '../region/regions'
import { UnfoldButton } from '../region/UnfoldButton'

const trophyColor = '#FFE08A'

/** The user's region. The id of his city stands for its province too; with 1 the platform finds the city itself. */
const ownRegion = (scope: Scope): Region => ({
  type: scope,
  id: d.city?.id ?? 1,
  name: { local: d.city?.name ?? '', province: '', county: '全国' }[scope],
})

const pagesOf = (region: Region) =>
  merchantPages(
    ({ skip, limit, firstTime }) =>
      directoryApi.merchantList({
        ...regionParams(region),
        tagCode: ROOT_TAG,
        orderBy: 'hot',
        skip,
        limit,
        firstTime,
      }),
    { limit: 20 },
  )

/** The ranking by heat of the country, a province or a city. */
export default function MerChantRankList({ type: scope = 'local' }: { type?: Scope }) {
  const [region, setRegion] = useState(() => ownRegion(scope))
  const [isPicking, setPicking] = useState(false)
  const pick = (picked: Region) => {
    setRegion(picked)
    setPicking(false)
  }
  return (
    <Page
      scroll={false}
      header={
        <ColouredHeader back={<BackButton white />} title={null}>
          <View style={styles.head}>
            <View>
              <AppText style={styles.title}>企业热度榜</AppText>
              <UnfoldButton
                label={['按企业热度排序', region.name].filter(Boolean).join(' · ')}
                isOpen={isPicking}
                textStyle={styles.line}
                onPress={() => setPicking(!isPicking)}
              />
            </View>
            <Trophy size={w1(64)} color={trophyColor} strokeWidth={1.5} />
          </View>
        </ColouredHeader>
      }
    >
      <MerchantList
        query={region}
        pagesOf={pagesOf}
        keptAs="merchantBankList"
        ranked
        rankType={region.type}
      />
      <RegionPicker visible={isPicking} region={region} onPick={pick} onClose={() => setPicking(false)} />
    </Page>
  )
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: w1(24),
    paddingBottom: w1(12),
  },
  title: { ...type.display, color: colors.onMain },
  line: { ...type.body, color: colors.onMain },
})
