import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ChevronRightIcon } from '../../component/icons'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, pageMargin, radius, shadow, type } from '../../component/theme'
import { openView } from '../../core/routing/open'
import { BY_WEIGHT, type FreightTemplate } from '../../core/types/freight'
import { isFreeRule } from '../../core/utils/freight'
import { OptionButtonView } from '../row/OptionButtonView'
import { RowTag } from '../row/RowTag'

type Handler = (template: FreightTemplate) => void

interface Props {
  data: FreightTemplate
  /** How many there are; undefined until they have loaded. */
  provinceCount?: number
  onPress: Handler
  onEdit: Handler
  onCopy: Handler
  onDelete: Handler
}

export function FreightTemplateItem({ data, provinceCount, onPress, onEdit, onCopy, onDelete }: Props) {
  const origin = [data.sourceProvinceName, data.sourceCityName, data.sourceAreaName, data.sourceAddress]
  const rules = data.payAreaList ?? []
  const paid = rules.filter(rule => !isFreeRule(rule)).length
  const free = (data.freeShippAreaList?.length ?? 0) + rules.length - paid
  // Also to the provinces that stand in no list nothing is delivered.
  const left = provinceCount ? `不配送 ${provinceCount - free - paid} 省` : '其余不配送'
  const openUsage = () =>
    openView('FreightTemplateUsage', { logistictempCode: data.code, storeCode: data.storeCode })
  return (
    <View testID="freightTemplate" style={styles.card}>
      <Press onPress={() => onPress(data)} style={styles.body}>
        <View style={styles.head}>
          <AppText numberOfLines={1} style={styles.name}>
            {data.name}
          </AppText>
          <RowTag text={data.chargeType === BY_WEIGHT ? '按重量' : '按件数'} color={colors.main} />
          <ChevronRightIcon />
        </View>
        <AppText numberOfLines={1} style={styles.note}>
          发货地：{origin.filter(Boolean).join(' ')}
        </AppText>
        <AppText style={styles.note}>{`包邮 ${free} 省 · 买家付邮 ${paid} 省 · ${left}`}</AppText>
      </Press>
      <View style={styles.buttons}>
        <OptionButtonView status="使用情况" optionHandle={openUsage} />
        <OptionButtonView status="删除" optionHandle={() => onDelete(data)} />
        <OptionButtonView status="复制" optionHandle={() => onCopy(data)} />
        <OptionButtonView status="编辑" optionHandle={() => onEdit(data)} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: pageMargin,
    marginBottom: w1(12),
    paddingHorizontal: w1(12),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  body: { gap: w1(6), paddingVertical: w1(14) },
  head: { flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  name: { ...type.title, flex: 1 },
  note: { ...type.note, color: colors.muted },
  buttons: {
    height: w1(50),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
})
