import { useRef, useState } from 'react'
import { useMount } from '../../../core/hooks/lifetime'
import { useScreen } from '../../../core/hooks/useScreen'
import { service } from '../../../core/service'
import { toast } from '../../../core/toast'
import type { SpecDimension } from '../../../core/types/sku'
import { deepCopy } from '../../../core/utils/json'
import { publishCalls } from '../../publish/calls'
import { type SpecificationData, setSpecificationDetail } from '../matrix'
import type { SkuEdit } from '../SkuEdit'
import { SkuEditor } from '../SkuEditor'
import { DimensionBuilder, type LimitTest } from './DimensionBuilder'

const api = service(publishCalls)

interface Props {
  edit: SkuEdit
  /** The result of the last save. */
  given?: SpecificationData | null
  limitTest: LimitTest
  canRename?: boolean
  savesInBar?: boolean
  /** Answers the opener with the SKUs, which have passed their checks. */
  onSave: (result: SpecificationData) => void
}

/** An editor in which the merchant builds the specifications, and so the SKUs. */
export function FreeSkuEditor({ edit, given, limitTest, canRename = true, savesInBar, onSave }: Props) {
  const { latest } = useScreen()
  const [specList, setSpecList] = useState(given?.specList ?? [])
  const [specificationArr, setDimensions] = useState(given?.specificationArr ?? [])
  const hasFailed = useRef(false)

  const loadCatalogue = async () => {
    hasFailed.current = false
    const answer = await latest(api.specList())
    if (!answer) return
    hasFailed.current = !answer.success
    if (answer.success) setSpecList(answer.data)
    else toast('获取规格清单失败')
  }
  useMount(loadCatalogue)

  const changeDimensions = (next: SpecDimension[]) => {
    const figures = Object.fromEntries(edit.setup.columns.map(({ field }) => [field, '']))
    const blank = { ...figures, price: '', stock: '', url: '' }
    setDimensions(next)
    edit.change({ skuArr: setSpecificationDetail(next, edit.state.skuArr, blank), failure: null })
  }

  const save = () => {
    const skuArr = edit.check()
    if (!skuArr) return
    const selectSpecificationArr = specificationArr.map(({ index }) => index)
    onSave(deepCopy({ specList, selectSpecificationArr, specificationArr, skuArr }))
  }

  return (
    <SkuEditor
      edit={edit}
      savesInBar={savesInBar}
      dimensions={
        <DimensionBuilder
          specList={specList}
          dimensions={specificationArr}
          limitTest={limitTest}
          canRename={canRename}
          onOpenCatalogue={() => hasFailed.current && loadCatalogue()}
          onChange={changeDimensions}
        />
      }
      onSave={save}
    />
  )
}
