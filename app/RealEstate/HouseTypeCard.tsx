import { StyleSheet, View } from 'react-native'
import { Press } from '../component/buttons/Press'
import { ChevronRightIcon } from '../component/icons'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors, radius, type } from '../component/theme'
import type { HouseType } from '../core/types/estate'
import { EstateCard } from './blocks/EstateSectionTitle'
import { housePrice } from './realEstateUtils'

/** The name, figures and facts of a house type. */
export function HouseTypeCard({ data, onProject }: { data: HouseType; onProject: () => void }) {
  const measure = (value: string | undefined, unit: string) => value && value + unit
  const figures = [
    ['售价', housePrice(data) ?? '面议'],
    ['户型', data.unitStructure],
    ['面积', `${data.buildingArea ?? ''}㎡`],
  ]
  const facts = [
    ['建筑面积', measure(data.buildingArea, '㎡')],
    ['可用面积', measure(data.availableArea, '㎡')],
    ['类型', data.unitType],
    ['楼层高度', measure(data.floorHeight, '米')],
    ['户型分布', data.unitDistribution],
    ['首付比例', data.downPaymentRatio],
  ]
  return (
    <EstateCard>
      <AppText style={type.heading}>{data.title}</AppText>
      <View style={styles.tags}>
        {data.unitTags?.map(({ tag }) => (
          <AppText key={tag} style={styles.tag}>
            {tag}
          </AppText>
        ))}
      </View>
      <View style={styles.figures}>
        {figures.map(([caption, figure]) => (
          <View key={caption}>
            <AppText style={styles.figure}>{figure}</AppText>
            <AppText style={styles.caption}>{caption}</AppText>
          </View>
        ))}
      </View>
      <View style={styles.facts}>
        {facts.map(([title, value]) => (
          <AppText key={title} style={styles.fact}>{`${title}：${value || '暂无'}`}</AppText>
        ))}
      </View>
      <Press onPress={onProject} style={styles.project}>
        <AppText style={styles.name}>{`所属楼盘：${data.property ?? ''}`}</AppText>
        <ChevronRightIcon />
      </Press>
    </EstateCard>
  )
}

const styles = StyleSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: w1(6) },
  tag: {
    ...type.note,
    paddingVertical: 2,
    paddingHorizontal: w1(6),
    borderRadius: radius.tag,
    color: colors.main,
    backgroundColor: colors.mainSoft,
  },
  figures: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingBottom: w1(12),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  figure: { ...type.title, color: colors.price },
  caption: { ...type.note, color: colors.muted },
  facts: { flexDirection: 'row', flexWrap: 'wrap', rowGap: w1(8) },
  fact: { ...type.body, width: '50%', color: colors.text },
  project: { flexDirection: 'row', alignItems: 'center' },
  name: { ...type.body, flex: 1, color: colors.main },
})
