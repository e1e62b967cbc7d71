import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ChevronRightIcon } from '../../component/icons'
import { Divider } from '../../component/layout/Divider'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import type { SourceSalesData } from '../../core/calls/sources'
import type { SourceRecord } from '../../core/types/source'

function Figure({ label, value, unit, note }: { label: string; value: number; unit: string; note?: string }) {
  return (
    <View style={styles.figure}>
      <AppText style={styles.note}>{label}</AppText>
      <AppText style={type.heading}>
        {value}
        <AppText style={styles.note}>{unit}</AppText>
      </AppText>
      {note && <AppText style={styles.hint}>{note}</AppText>}
    </View>
  )
}

interface Props {
  data: SourceRecord
  sales: SourceSalesData | null
  onSpecs: () => void
}

/** How a source sells, and the way to its specifications. */
export function SourceDataBlock({ data: { typeCode, sourceType }, sales, onSpecs }: Props) {
  return (
    <View style={styles.block}>
      {sales && (
        <>
          <AppText style={styles.title}>货源数据</AppText>
          <View style={styles.figures}>
            <Figure label="近30天销售" value={sales.orderNum} unit="份" />
            {typeCode !== 'deposit' && typeCode !== 'estate' && (
              <Figure
                label="发货时长"
                value={sales.trackingTime}
                unit="天"
                note={sales.receiveTime ? `平均${sales.receiveTime}天到货` : undefined}
              />
            )}
            {sourceType === 'agent' && <Figure label="近30天代理" value={sales.agentNum} unit="人" />}
          </View>
          <Divider />
        </>
      )}
      <Press onPress={onSpecs} style={styles.specs}>
        <AppText style={type.title}>货源规格</AppText>
        <ChevronRightIcon />
      </Press>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { paddingHorizontal: w1(16), backgroundColor: colors.surface },
  title: { ...type.title, marginTop: w1(14) },
  figures: { flexDirection: 'row', paddingVertical: w1(12) },
  figure: { flex: 1, alignItems: 'center', gap: w1(2) },
  note: { ...type.note, color: colors.muted },
  hint: { ...type.tiny, color: colors.hint },
  specs: { height: w1(52), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
})
