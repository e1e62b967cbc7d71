/** The rows that say on which terms goods are sold. */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { TextButton } from '../../../component/buttons/TextButton'
import { ActionSheet } from '../../../component/dialogs/ActionSheet'
import { BottomPopup } from '../../../component/dialogs/BottomPopup'
import { AppTextInput } from '../../../component/inputs/AppTextInput'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { DateTimePicker } from '../../../component/wheel/DateTimePicker'
import { openFor } from '../../../core/routing/openFor'
import type { FreightTemplate } from '../../../core/types/freight'
import { format } from '../../../core/utils/dates'
import { UNKNOWN } from '../../../core/utils/money'
import { getProductTypeCodeName } from '../../../core/utils/productLabels'
import { getProductType } from '../rules/productTypeUtils'
import { CarroSelect, CSwitch, formStyles } from './controls'
import { AmountLine } from './numberInputs'
import { Refusable } from './Refusable'
import type { SectionProps } from './section'

export function ShareDiscountSection({
  values,
  onChange,
  fault,
  name = '分享优惠',
}: SectionProps<'switchDiscounts' | 'discountPrice'> & { name?: string }) {
  return (
    <View>
      <CSwitch
        name={name}
        value={values.switchDiscounts}
        onChange={switchDiscounts => onChange({ switchDiscounts })}
      />
      {values.switchDiscounts === 1 && (
        <Refusable fault={fault} fields={['discountPrice']} style={[formStyles.block, styles.under]}>
          <AmountLine
            label="优惠金额"
            hint="用户分享商品后购买获得的优惠"
            placeholder="优惠金额"
            value={values.discountPrice}
            isWrong={fault?.field === 'discountPrice'}
            onChangeText={discountPrice => onChange({ discountPrice })}
          />
        </Refusable>
      )}
    </View>
  )
}

export const DEPOSIT_NOTE = '截止时间到后将自动完成订单'

export function DeadlineRow({
  values: { endTime },
  onChange,
  fault,
  isWarn,
  note,
}: SectionProps<'endTime'> & { isWarn?: boolean; note?: string }) {
  return (
    <Refusable fault={fault} fields={['endTime']}>
      <DateTimePicker time={endTime} format="YYYY-MM-DD HH:mm" onSelect={time => onChange({ endTime: time })}>
        <CarroSelect
          name="设置截止时间"
          value={format(endTime, 'YYYY-MM-DD HH:mm')}
          isWarn={isWarn}
          hasArrow
        />
      </DateTimePicker>
      {note && <AppText style={styles.note}>{note}</AppText>}
    </Refusable>
  )
}

const PATHWAYS = ['到店商品', '物流商品']

/** Whether physical goods are fetched or delivered. Without `onChange` it is only shown. */
export function PathwayRow({
  values,
  onChange,
}: Pick<SectionProps<'kind'>, 'values'> & Partial<SectionProps<'kind'>>) {
  const [isChoosing, setChoosing] = useState(false)
  const choose = (index: number) => {
    setChoosing(false)
    if (index >= 0) onChange?.({ kind: getProductType(index).productTypeCode })
  }
  return (
    <>
      <CarroSelect
        name="商品途径"
        value={getProductTypeCodeName(values.kind)}
        onPress={onChange && (() => setChoosing(true))}
      />
      <BottomPopup visible={isChoosing} onClose={() => choose(-1)}>
        <ActionSheet mText={PATHWAYS} timeOut={300} callback={choose} />
      </BottomPopup>
    </>
  )
}

/** The days after which an order for the store is written off by itself. */
export function AutoVerifyDaysInput({
  values: { autoFinishTime },
  onChange,
  fault,
  isAbleInput = true,
}: SectionProps<'autoFinishTime'> & { isAbleInput?: boolean }) {
  return (
    <Refusable fault={fault} fields={['autoFinishTime']} style={formStyles.row}>
      <AppText style={type.body}>支付后自动核销期限</AppText>
      {isAbleInput ? (
        <AppTextInput
          placeholder="核销时间"
          keyboardType="numeric"
          value={autoFinishTime}
          // The unit stands behind the field.
          onChangeText={text => onChange({ autoFinishTime: text.replace('天', '') })}
          style={[styles.days, { alignSelf: 'stretch' }]}
        />
      ) : (
        <AppText style={[styles.days, { color: colors.muted }]}>{autoFinishTime}</AppText>
      )}
      <AppText style={type.body}>天</AppText>
    </Refusable>
  )
}

/** A template that could not be loaded has no name yet, but it still charges the buyers. */
export const templateText = (template: FreightTemplate | null): string =>
  template ? template.name || UNKNOWN : '默认包邮'

interface TemplateProps {
  name?: string
  template: FreightTemplate | null
  /** The enterprise whose templates are offered. */
  merchantData?: { code?: string } | null
  /** Null when the template is removed. */
  onChoose: (template: FreightTemplate | null) => void
}

export function FreightTemplateSection({
  name = '选择运费模板',
  template,
  merchantData,
  onChoose,
}: TemplateProps) {
  const pick = async () => {
    const chosen = await openFor('FreightList', { merchantData, isPicker: true })
    if (chosen) onChoose(chosen)
  }
  return (
    <View style={styles.template}>
      <CarroSelect
        name={name}
        nameColor={colors.danger}
        value={
          <AppText numberOfLines={1} style={styles.templateName}>
            {templateText(template)}
          </AppText>
        }
        onPress={pick}
      />
      {template && (
        <View style={styles.remove}>
          <TextButton label="（删除）" labelStyle={styles.removeLabel} onPress={() => onChoose(null)} />
        </View>
      )}
    </View>
  )
}

export function RefundRow({
  values,
  onChange,
  isLocked,
}: SectionProps<'switchSalesReturn'> & { isLocked?: boolean }) {
  return (
    <CSwitch
      name="支持退款"
      value={values.switchSalesReturn}
      isLocked={isLocked}
      onChange={switchSalesReturn => onChange({ switchSalesReturn })}
    />
  )
}

const styles = StyleSheet.create({
  // A wrong amount has a frame of its own.
  under: { paddingTop: 0, borderWidth: 0 },
  note: {
    ...type.note,
    marginTop: w1(-8),
    paddingHorizontal: w1(16),
    paddingBottom: w1(12),
    color: colors.danger,
  },
  days: { flex: 1, minWidth: 0, fontSize: 14, textAlign: 'right' },
  template: { justifyContent: 'center' },
  templateName: { ...type.body, maxWidth: w1(135), color: colors.muted },
  remove: { position: 'absolute', left: w1(16) + 78 },
  removeLabel: { ...type.note, color: colors.danger },
})
