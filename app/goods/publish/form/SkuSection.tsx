import ChevronDown from 'lucide-react-native/icons/chevron-down'
import ChevronUp from 'lucide-react-native/icons/chevron-up'
import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { Card } from '../../../component/form/FormPage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { type NamedSku, skuName } from '../rules/typedSku'
import { CarroSelect, formStyles } from './controls'

export const PRICE_LIMIT_TIP = '所有涉及价格的都不能超过99万'
const FOLDED = 2

interface Props<Sku> {
  skuArr: Sku[]
  startsExpanded?: boolean
  /** The texts under a SKU's name. */
  summaryOf: (sku: Sku) => string[]
  link?: string
  /** Opens the SKU editor. */
  onPress: () => void
  /** Drawn in place of the summaries while there is no SKU: usually `SinglePrices`. */
  children?: ReactNode
}

/** The card "规格及库存": the way into the SKU editor, and what was built there. */
export function SkuSection<Sku extends NamedSku>({
  skuArr,
  startsExpanded = false,
  summaryOf,
  link = '更多规格和库存',
  onPress,
  children,
}: Props<Sku>) {
  const [isExpanded, setExpanded] = useState(startsExpanded)
  const Chevron = isExpanded ? ChevronUp : ChevronDown
  return (
    <Card>
      <View>
        <CarroSelect name="规格及库存" value={link} valueColor={colors.danger} onPress={onPress} />
        <AppText style={styles.tip}>{PRICE_LIMIT_TIP}</AppText>
      </View>
      {skuArr.length ? (
        <View style={formStyles.block}>
          {skuArr.slice(0, isExpanded ? undefined : FOLDED).map((sku, i) => (
            <View key={i} testID="skuSummary" style={styles.summary}>
              <AppText style={type.strong}>{skuName(sku)}</AppText>
              <View style={styles.facts}>
                {summaryOf(sku).map(text => (
                  <AppText key={text} style={styles.fact}>
                    {text}
                  </AppText>
                ))}
              </View>
            </View>
          ))}
          {skuArr.length > FOLDED && (
            <Press guard={0} onPress={() => setExpanded(!isExpanded)} style={styles.toggle}>
              <AppText style={styles.fact}>{isExpanded ? '收起隐藏' : '展开查看'}</AppText>
              <Chevron size={w1(14)} color={colors.muted} />
            </Press>
          )}
        </View>
      ) : (
        children
      )}
    </Card>
  )
}

const styles = StyleSheet.create({
  tip: { ...formStyles.hint, marginTop: w1(-10), paddingHorizontal: w1(16), paddingBottom: w1(12) },
  summary: { padding: w1(12), gap: w1(6), borderRadius: radius.control, backgroundColor: colors.sunken },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: w1(14), rowGap: w1(4) },
  fact: { ...type.note, color: colors.muted },
  toggle: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: w1(2),
    padding: w1(4),
  },
})
