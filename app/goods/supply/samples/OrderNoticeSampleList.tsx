import { StyleSheet, View } from 'react-native'
import { Card } from '../../../component/form/FormPage'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, pageMargin, type } from '../../../component/theme'
import { PagerList } from '../../../large_list/PagerList'
import { useLessonPages } from './useLessonPages'

const ROWS = Array.from({ length: 10 }, (_, id) => ({ id }))

function OrderNoticeSampleItem() {
  return (
    <View style={styles.item}>
      <Card>
        <View style={styles.body}>
          <View style={styles.line}>
            <AppText style={type.strong}>订单通知标题描述</AppText>
            <AppText style={styles.note}>7月10日</AppText>
          </View>
          <AppText style={styles.note}>
            订单说明订单说明订单说明订单说明订单说明订单说明 订单说明订单说明订单说明订单说明..
          </AppText>
        </View>
        <AppText style={styles.link}>点击查看</AppText>
      </Card>
    </View>
  )
}

/** Always ten rows, whatever has been loaded. */
export default function OrderNoticeSampleList() {
  const { pager, paging } = useLessonPages()
  return (
    <Page scroll={false}>
      <PagerList
        pager={pager}
        paging={{ ...paging, items: ROWS }}
        renderItem={() => <OrderNoticeSampleItem />}
      />
    </Page>
  )
}

const styles = StyleSheet.create({
  item: { paddingHorizontal: pageMargin, paddingTop: w1(12) },
  body: { gap: w1(8), padding: w1(16) },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  note: { ...type.note, color: colors.muted },
  link: { ...type.body, paddingHorizontal: w1(16), paddingVertical: w1(12), color: colors.main },
})
