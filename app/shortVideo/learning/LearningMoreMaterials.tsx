import Headset from 'lucide-react-native/icons/headset'
import { StyleSheet, View } from 'react-native'
import { BarButton } from '../../component/bars/BarButton'
import { Press } from '../../component/buttons/Press'
import { Page } from '../../component/layout/Page'
import { NetImage } from '../../component/media/NetImage'
import { cellWidth, w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { useUnmount } from '../../core/hooks/lifetime'
import { openView } from '../../core/routing/open'
import { d } from '../../core/state'
import type { LearningType } from '../../core/types/learning'
import { toSource } from '../../core/utils/mediaAddress'
import { openType } from './learningItems'

/** All types of learning material, five in a row. */
export default function LearningMoreMaterials({ data = [] }: { data?: LearningType[] }) {
  useUnmount(() => {
    d.LearningTypeData = null
  })
  const help = (
    <BarButton label="客服" onPress={() => openView('ServiceIndex')}>
      <Headset size={w1(20)} color={colors.text} />
    </BarButton>
  )
  return (
    <Page back title="更多资料" right={help} backgroundColor={colors.surface} contentStyle={styles.grid}>
      {data.map(one => (
        <Press key={one.id} data={one} onPress={openType} style={styles.cell}>
          <View style={styles.icon}>
            <NetImage source={toSource(one.icon)} width={w1(30)} height={w1(30)} />
          </View>
          <AppText numberOfLines={1} style={type.note}>
            {one.name}
          </AppText>
        </Press>
      ))}
    </Page>
  )
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', alignContent: 'flex-start', paddingHorizontal: w1(16) },
  cell: { width: cellWidth(5), marginTop: w1(16), alignItems: 'center', gap: w1(8) },
  icon: { padding: w1(5) },
})
