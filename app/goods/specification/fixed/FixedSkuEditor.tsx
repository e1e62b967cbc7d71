import { useState } from 'react'
import { Card } from '../../../component/form/FormPage'
import { goodsCalls } from '../../../core/calls/goods'
import { useMount } from '../../../core/hooks/lifetime'
import { useScreen } from '../../../core/hooks/useScreen'
import { service } from '../../../core/service'
import { toast } from '../../../core/toast'
import type { ProductSpecGroup } from '../../../core/types/sku'
import type { TypedSku } from '../../publish/rules/typedSku'
import { MAX_DIMENSIONS } from '../matrix'
import type { SkuEdit } from '../SkuEdit'
import { SkuEditor, type SkuEditorParams } from '../SkuEditor'
import { DimensionSection } from '../view/DimensionSection'
import { useSaveDelay } from './useSaveDelay'

const { productSpecList } = service(goodsCalls)

export interface FixedParams<Sku> extends SkuEditorParams {
  skuArr?: Sku[]
  /** Fetched for `productCode` when it is empty. */
  productSpecList?: ProductSpecGroup[]
  productCode?: string
  /** The main store fixes the partner commissions of its branches. */
  isLockInrewardBonus?: boolean | number
}

interface Props {
  edit: SkuEdit
  groups?: ProductSpecGroup[]
  productCode?: string
  /** Ignores taps on the save button in the first moment, if there are many SKUs. */
  delaysSave?: boolean
  /** Answers the opener with the SKUs, which have passed their checks. */
  onSave: (skus: TypedSku[]) => void
}

/** An editor of the figures of stored SKUs. Their specifications are only shown. */
export function FixedSkuEditor({ edit, groups: given = [], productCode, delaysSave = true, onSave }: Props) {
  const { latest } = useScreen()
  const [groups, setGroups] = useState(given)
  const [isLoading, setLoading] = useState(Boolean(productCode && !given.length))
  const isDelaying = useSaveDelay(delaysSave ? edit.state.skuArr.length : 0)

  useMount(async () => {
    if (!isLoading) return
    const answer = await latest(productSpecList(productCode!))
    if (!answer) return
    if (answer.success) setGroups(answer.data)
    else toast('获取规格清单失败')
    setLoading(false)
  })

  const save = () => {
    if (isDelaying.current) return
    const skus = edit.check()
    if (skus) onSave(skus)
  }

  return (
    <SkuEditor
      edit={edit}
      status={isLoading ? 'loading' : 'content'}
      dimensions={
        groups.length > 0 && (
          <Card>
            {groups.slice(0, MAX_DIMENSIONS).map(({ name, productSpecs }) => (
              <DimensionSection key={name} name={name} values={productSpecs.map(({ value }) => value)} />
            ))}
          </Card>
        )
      }
      onSave={save}
    />
  )
}
