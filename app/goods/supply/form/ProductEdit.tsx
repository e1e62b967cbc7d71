import { useState } from 'react'
import { BigButton } from '../../../component/buttons/BigButton'
import { PageFoot } from '../../../component/layout/Page'
import { whyFailed } from '../../../core/answer'
import { goodsCalls } from '../../../core/calls/goods'
import { sourceCalls } from '../../../core/calls/sources'
import { emit } from '../../../core/events'
import { useMount } from '../../../core/hooks/lifetime'
import { useScreen } from '../../../core/hooks/useScreen'
import { openFor } from '../../../core/routing/openFor'
import { service } from '../../../core/service'
import { toast } from '../../../core/toast'
import type { ProductSpecGroup } from '../../../core/types/sku'
import type { SourceRecord } from '../../../core/types/source'
import { getProductTypeCodeName } from '../../../core/utils/productLabels'
import { CarroSelect } from '../../publish/form/controls'
import type { GoodsFormModel } from '../../publish/form/GoodsFormModel'
import { SkuSection } from '../../publish/form/SkuSection'
import { useGoodsForm } from '../../publish/form/useGoodsForm'
import type { SkuFailure } from '../../publish/rules/skuChecks'
import { sentSourceSkus, typedSourceSkus } from '../../specification/fixed/sourceSkus'
import { supplyCalls } from '../calls'
import { SourceForm } from './SourceForm'
import { passesSourceChecks } from './sourceChecks'
import { editRequests, skuTerms } from './sourceRequests'
import { sourceSummary } from './sourceSummary'
import { isVirtualKind, nounOf, putSourceTemplate, type SourceValues, sourceValues } from './sourceValues'

const calls = service({ ...goodsCalls, ...sourceCalls, ...supplyCalls })

export interface SourceEditParams {
  productData: SourceRecord
  /** Not read: the record says what it is. */
  sourceType?: string
}

/** Sends the changes of a source, and answers the messages of the requests that have failed. */
const send = async (form: GoodsFormModel<SourceValues>, code: string): Promise<string[]> => {
  const fresh = await calls.product_info(code)
  if (!fresh.success || !fresh.data) return [fresh.message]
  const { info, stock, price } = editRequests(form.over(sourceValues(fresh.data)), fresh.data)
  const answers = await Promise.all([
    calls.updateProductInfo(info),
    calls.updateProductStock(stock),
    calls.updateProductPrice(price),
  ])
  return answers.filter(answer => !answer.success).map(answer => answer.message)
}

/** Edits a source. Its kind decides on the rows, so it serves virtual sources too. */
export default function ProductEdit({ productData: source }: SourceEditParams) {
  const screen = useScreen()
  const goods = useGoodsForm<SourceValues>(screen, () => ({
    values: sourceValues(source),
    status: 'loading',
    putTemplate: putSourceTemplate,
  }))
  const { form, values } = goods
  const [productSpecList, setProductSpecList] = useState<ProductSpecGroup[]>([])
  const isVirtual = isVirtualKind(source.typeCode)
  const noun = isVirtual ? nounOf(values) : '货源'

  useMount(async () => {
    const answer = await screen.latest(calls.productSpecList(source.code))
    if (!answer) return
    if (answer.success) setProductSpecList(answer.data)
    else toast('获取规格清单失败')
    form.set({ status: 'content' })
  })

  const openSkuEditor = async (failure?: SkuFailure) => {
    const terms = skuTerms(values)
    const route = isVirtual ? 'ProductEditSpecificationVirtual' : 'ProductEditSpecification'
    const skuArr = await openFor(route, {
      ...terms,
      failure,
      skuArr: sentSourceSkus(values.skuArr, terms),
      productCode: source.code,
      productSpecList,
    })
    if (skuArr) form.change({ skuArr: typedSourceSkus({ skuArr }) })
  }

  const save = async () => {
    if (!passesSourceChecks(form, { skus: values.skuArr, noun, openSkuEditor })) return
    form.set({ status: 'loading' })
    const failures = await send(form, source.code)
    form.set({ status: 'content' })
    for (const message of failures) toast(`保存失败，${whyFailed(message)}`)
    if (failures.length) return
    emit('productUpdateAgent')
    toast('保存成功')
    screen.exitView()
  }

  return (
    <SourceForm
      title={`编辑${noun}`}
      goods={goods}
      owner={{ ...source.store, code: source.storeCode }}
      prices={
        <SkuSection
          skuArr={values.skuArr}
          link="修改价格和库存"
          summaryOf={sku => sourceSummary(sku, values, true)}
          onPress={() => openSkuEditor()}
        />
      }
      kindRows={
        <CarroSelect
          name={isVirtual ? '商品属性' : '商品途径'}
          value={getProductTypeCodeName(source.typeCode)}
        />
      }
      foot={
        <PageFoot>
          <BigButton label="保存" onPress={save} />
        </PageFoot>
      }
    />
  )
}
