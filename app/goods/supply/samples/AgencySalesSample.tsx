import ChevronsUpDown from 'lucide-react-native/icons/chevrons-up-down'
import { StyleSheet, View } from 'react-native'
import { Card } from '../../../component/form/FormPage'
import { Page } from '../../../component/layout/Page'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, pageMargin, radius, type } from '../../../component/theme'
import { PagedRows } from '../../list/PagedRows'
import { OptionButtonView } from '../../row/OptionButtonView'
import { useLessonPages } from './useLessonPages'

const picture = (side: number, borderRadius: number, key?: number) => (
  <NetImage key={key} width={w1(side)} height={w1(side)} borderRadius={borderRadius} />
)

function AgencySourceSampleItem() {
  return (
    <View style={styles.item}>
      <Card>
        <View style={styles.body}>
          <View style={styles.line}>
            {picture(24, w1(12))}
            <AppText style={[type.strong, styles.fill]}>代理商企业名称</AppText>
            <AppText style={styles.note}>南宁市</AppText>
          </View>
          <View style={styles.line}>{[0, 1, 2, 3, 4].map(key => picture(57, radius.tag, key))}</View>
          <View style={styles.line}>
            <AppText style={[type.title, styles.fill, { color: colors.price }]}>¥ 38.8</AppText>
            <AppText style={styles.note}>参与人数：658</AppText>
          </View>
          <AppText numberOfLines={1} style={type.body}>
            货源标题货源标题货源标题货源标题货源标题货源…
          </AppText>
        </View>
        <View style={[styles.line, styles.body]}>
          <OptionButtonView status="查看详情" optionHandle={() => {}} />
          <OptionButtonView status="取消资格" optionHandle={() => {}} />
        </View>
      </Card>
    </View>
  )
}

export default function AgencySalesSample() {
  const pages = useLessonPages()
  const sortBar = (
    <View style={styles.bar}>
      {['销售量', '代理时间', '价格', '筛选'].map(label => (
        <View key={label} style={styles.sort}>
          <AppText style={type.body}>{label}</AppText>
          <ChevronsUpDown size={w1(12)} color={colors.hint} />
        </View>
      ))}
    </View>
  )
  return (
    <Page title="代理管理" back header={sortBar} scroll={false}>
      <PagedRows {...pages} renderItem={() => <AgencySourceSampleItem />} />
    </Page>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  bar: { height: w1(44), flexDirection: 'row', backgroundColor: colors.surface },
  sort: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: w1(2) },
  item: { paddingHorizontal: pageMargin, paddingBottom: w1(12) },
  body: { gap: w1(8), padding: w1(12) },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: w1(8) },
  note: { ...type.note, color: colors.hint },
})
