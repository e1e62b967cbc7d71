import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { GradientGround } from '../../../component/layout/GradientGround'
import { Page } from '../../../component/layout/Page'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { openView } from '../../../core/routing/open'
import { toSource } from '../../../core/utils/mediaAddress'
import { DefaultSkeleton } from '../../../large_list/DefaultSkeleton'
import { EmptyArea } from '../../../large_list/EmptyArea'
import { LongList } from '../../../large_list/LongList'
import { usePager } from '../../../large_list/usePager'
import type { DailyPosterTemplate } from '../calls'
import { getDaliyPosterList } from './dailyPosterService'

const WIDTH = w1(170)
const bandColors = { from: '#00000000', to: '#000000B3' }

const renderTemplate = (template: DailyPosterTemplate) => (
  <Press activeOpacity={0.85} onPress={() => openView('DailyPosterDetail', template)} style={styles.item}>
    <NetImage source={toSource(template.example)} width={WIDTH} height={w1(220)} />
    <View style={styles.band}>
      <GradientGround {...bandColors} />
      <AppText allowFontScaling={false} style={styles.date}>
        {template.date}
      </AppText>
    </View>
  </Press>
)

export default function DailyPosterList() {
  const { pager, paging } = usePager(getDaliyPosterList)
  return (
    <Page title="每日海报" back scroll={false}>
      <LongList
        items={paging.items}
        columns={2}
        sides={w1(6)}
        heightOf={() => w1(232)}
        renderItem={renderTemplate}
        empty={
          <EmptyArea
            paging={paging}
            skeleton={() => <DefaultSkeleton type="每日海报" />}
            onRetry={() => pager.refresh()}
          />
        }
      />
    </Page>
  )
}

const styles = StyleSheet.create({
  item: {
    width: WIDTH,
    alignSelf: 'center',
    marginTop: w1(12),
    borderRadius: radius.card,
    overflow: 'hidden',
  },
  band: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  date: { ...type.strong, fontSize: 15, margin: w1(12), marginTop: w1(28), color: colors.onMain },
})
