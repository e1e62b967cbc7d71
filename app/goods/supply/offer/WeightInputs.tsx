import type { Ref } from 'react'
import { View } from 'react-native'
import type { AppTextInputHandle } from '../../../component/inputs/AppTextInput'
import { formStyles } from '../../publish/form/controls'
import { LabeledNumberInput } from '../../publish/form/numberInputs'
import { weightFault } from '../../publish/rules/skuChecks'
import type { WorkingSku } from './offerValues'

interface Props {
  skus: WorkingSku[]
  isEditable: boolean
  /** Gets the first input that is still to be filled in, else the first of all. */
  inputRef: Ref<AppTextInputHandle>
  onChange: (skus: WorkingSku[]) => void
}

/** The kilograms of each SKU, under a template that charges by weight. */
export function WeightInputs({ skus, isEditable, inputRef, onChange }: Props) {
  const asked = skus.find(sku => weightFault(sku)) ?? skus[0]
  return (
    <View style={formStyles.block}>
      {skus.map(sku => (
        <LabeledNumberInput
          key={sku.properties}
          ref={sku === asked ? inputRef : undefined}
          label={skus.length > 1 ? `${sku.name ?? ''} 重量(kg)` : '重量(kg)'}
          placeholder="份/kg"
          value={sku.weight}
          isEditable={isEditable}
          onChangeText={weight => onChange(skus.map(one => (one === sku ? { ...one, weight } : one)))}
        />
      ))}
    </View>
  )
}
