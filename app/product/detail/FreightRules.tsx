import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, pageMargin, radius, type } from '../../component/theme'
import { BY_PIECE, type FreightArea, type FreightTemplate } from '../../core/types/freight'
import { priceLines } from './freightTexts'

const named = <T extends FreightArea>(areas: T[]) => areas.filter(({ provinceName }) => provinceName)
const namesOf = (areas: FreightArea[]) =>
  named(areas)
    .map(({ provinceName }) => provinceName)
    .join('、')

interface SectionProps {
  title: string
  color: string
  /** A red text beside the title. */
  mark?: string
  note?: string
  children?: ReactNode
}

function RuleSection({ title, color, mark, note, children }: SectionProps) {
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <AppText style={[type.strong, { color }]}>{title}</AppText>
        {mark && <AppText style={styles.mark}>{mark}</AppText>}
        <View style={styles.gap} />
        {note && <AppText style={styles.note}>{note}</AppText>}
      </View>
      {children}
    </View>
  )
}

/** The rules of a template: where it is free, where it costs what, and where it does not deliver. */
export function FreightRules({ template }: { template: FreightTemplate }) {
  const { sourceProvinceName, sourceCityName, sourceAreaName, chargeType } = template
  const { freeShippAreaList: free, payAreaList: paid, notlogisticAreaList: left } = template
  const source = [sourceProvinceName, sourceCityName, sourceAreaName].filter(Boolean).join('')
  const isFreeFromSome = paid?.some(({ freePostageNum }) => freePostageNum > 0)
  const places = (areas: FreightArea[]) =>
    areas.length > 0 && <AppText style={styles.places}>{namesOf(areas)}</AppText>
  const none = (areas: FreightArea[]) => (areas.length ? undefined : '(无)')

  return (
    <>
      <View style={styles.card}>
        <AppText style={type.body}>发货地：{source}</AppText>
      </View>
      {free && (
        <RuleSection title="包邮配送区域:" color={colors.main} mark={none(free)}>
          {places(free)}
        </RuleSection>
      )}
      {paid && (
        <RuleSection
          title="买家付邮费区域:"
          color={colors.title}
          mark={none(paid) ?? (isFreeFromSome ? '满件包邮' : undefined)}
          note={paid.length ? (chargeType === BY_PIECE ? '按件数计费' : '按重量计费') : undefined}
        >
          {named(paid).map(rule => (
            <View key={rule.provinceCode} style={styles.rule}>
              <AppText style={styles.province}>{rule.provinceName}</AppText>
              <View style={styles.prices}>
                {priceLines(rule, chargeType).map(({ text, isFree }) => (
                  <AppText key={text} style={[styles.price, isFree && styles.mark]}>
                    {text}
                  </AppText>
                ))}
              </View>
            </View>
          ))}
        </RuleSection>
      )}
      {left && (
        <RuleSection
          title="不配送区域:"
          color={colors.danger}
          mark={none(left)}
          note="未列出的省份同样不配送"
        >
          {places(left)}
        </RuleSection>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  card: {
    marginTop: w1(12),
    marginHorizontal: pageMargin,
    padding: w1(16),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  gap: { flex: 1 },
  mark: { ...type.note, color: colors.danger },
  note: { ...type.note, color: colors.muted },
  places: { ...type.body, lineHeight: 24, marginTop: w1(8), color: colors.text },
  rule: {
    flexDirection: 'row',
    paddingVertical: w1(10),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  province: { ...type.body, width: w1(80) },
  prices: { flex: 1, gap: 2 },
  price: { ...type.note, lineHeight: 20, color: colors.text },
})
