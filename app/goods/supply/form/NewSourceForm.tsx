import { emit } from '../../../core/events'
import { useListen } from '../../../core/hooks/lifetime'
import { useScreen } from '../../../core/hooks/useScreen'
import { changeView, openView } from '../../../core/routing/open'
import { openFor } from '../../../core/routing/openFor'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { Flag } from '../../../core/types/basics'
import type { Enterprise } from '../../../core/types/enterprise'
import { actingCode } from '../../acting'
import { storedText } from '../../publish/calls'
import { CarroSelect } from '../../publish/form/controls'
import { PublishButtonsSection } from '../../publish/form/PublishButtonsSection'
import { PublishNote } from '../../publish/form/PublishNote'
import { SinglePrices } from '../../publish/form/SinglePrices'
import { SkuSection } from '../../publish/form/SkuSection'
import { PathwayRow } from '../../publish/form/termsSections'
import { useGoodsForm } from '../../publish/form/useGoodsForm'
import { usePublisher } from '../../publish/form/usePublisher'
import { VirtualKindRow } from '../../publish/form/VirtualKindRow'
import { activeTemplate, asksPenalty, enterpriseValues } from '../../publish/rules/goodsValues'
import type { SkuFailure } from '../../publish/rules/skuChecks'
import { isByWeight } from '../../publish/rules/typedSku'
import { type Column, column, present } from '../../specification/columns'
import { supplyCalls } from '../calls'
import { SourceForm } from './SourceForm'
import { passesSourceChecks } from './sourceChecks'
import { newSkus, newSourceRequest } from './sourceRequests'
import { sourceSummary } from './sourceSummary'
import { isVirtualKind, newSourceValues, nounOf, putSourceTemplate, type SourceValues } from './sourceValues'

const { productNew } = service(supplyCalls)

export interface NewSourceParams {
  merchantData?: Partial<Enterprise> | null
  permissionCode?: string | null
  /** `self_sell` by default, a source for the own warehouse. */
  sourceTypes?: SourceValues['sourceType']
}

interface Props extends NewSourceParams {
  /** The merchant can change it to the other kind of the same family. */
  kind: 'logistics' | 'virtual'
}

/** The form of a new source. */
export function NewSourceForm({ kind, ...params }: Props) {
  const { merchantData: given, sourceTypes = 'self_sell' } = params
  const screen = useScreen()
  const goods = useGoodsForm<SourceValues>(screen, () => ({
    values: newSourceValues(kind, sourceTypes, given),
    putTemplate: putSourceTemplate,
  }))
  const { form, values, section } = goods
  const [merchantData] = usePublisher(given, given?.code || actingCode(params), enterprise =>
    form.fill(enterpriseValues(enterprise)),
  )
  const owner = { ...merchantData, code: merchantData?.code || actingCode(params) }
  const noun = nounOf(values)
  const isVirtual = isVirtualKind(values.kind)

  useListen('locationSelect', form.moveTo)

  const openSkuEditor = async (failure?: SkuFailure) => {
    const { isLockInrewardBonus, switchSalesReturn } = values
    const shared = {
      failure,
      skuArrData: form.builtSkus,
      speType: `productSource_${values.sourceType}` as const,
      productTypeCode: values.kind,
    }
    form.takeBuiltSkus(
      isVirtual
        ? await openFor('ProductNewSpecificationVirtual', {
            ...shared,
            returnAble: switchSalesReturn,
            isLockInrewardBonus,
          })
        : await openFor('ProductNewSpecification', {
            ...shared,
            logisticstempleData: activeTemplate(values),
            relatePath: '货源',
            isShowInrewardView: isLockInrewardBonus,
          }),
    )
  }

  const submit = async (draft: Flag) => {
    if (!d.user || !passesSourceChecks(form, { skus: newSkus(values), noun, openSkuEditor })) return
    form.set({ status: 'loading' })
    const answer = await productNew(newSourceRequest(values, owner.code, draft))
    form.set({ status: 'content' })
    if (!answer.success) return toast(answer.message)
    emit('ProductSourceNew')
    const drafted =
      values.sourceType === 'agent' ? '草稿已存入“未发布”，可随时上架' : '草稿已保存，点“更多”可上架'
    toast(storedText(answer, draft, `发布${noun}成功`, drafted))
    const productCode = answer.data?.code
    if (productCode && !draft && values.sourceType === 'self_sell' && screen.isOnTop)
      changeView('ProductSourceNewSuccess', { productCode })
    else screen.exitView()
  }

  const prices = (
    <SkuSection
      startsExpanded
      skuArr={values.skuArr}
      summaryOf={sku => sourceSummary(sku, values, false)}
      onPress={() => openSkuEditor()}
    >
      <SinglePrices
        sku={values.single}
        fault={goods.fault}
        onChange={single => form.change({ single })}
        weightRef={form.weightInput}
        columns={present<Column>(
          column('price', '出厂价', '输入出厂价'),
          values.sourceType === 'agent' &&
            column('suggestedPrice', '零售价', values.isLockSku ? '固定零售价' : '建议零售价'),
          column('stock', '库存', '输入库存'),
          isByWeight(activeTemplate(values)) && column('weight', '重量', '份/kg'),
          asksPenalty(values) && column('damagePrice', '违约金', '输入违约金'),
        )}
      />
    </SkuSection>
  )

  // The card draws its lines between the rows of a list, not within a fragment.
  const virtualRows = [
    <VirtualKindRow key="kind" {...section} />,
    <CarroSelect
      key="place"
      name="地点"
      value={values.location.addr || '请选择地点！'}
      onPress={() => openView('LocationSelect', { selectEvent: 'locationSelect' })}
    />,
  ]

  return (
    <SourceForm
      title={`新建${isVirtual ? '虚拟' : '实体'}${noun}`}
      goods={goods}
      owner={owner}
      prices={prices}
      kindRows={isVirtual ? virtualRows : <PathwayRow {...section} />}
      foot={<PublishButtonsSection onPress={submit} />}
      note={<PublishNote merchantData={merchantData} />}
    />
  )
}
