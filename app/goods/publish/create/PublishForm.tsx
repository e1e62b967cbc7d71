import type { ReactNode } from 'react'
import { FormPage } from '../../../component/form/FormPage'
import { type Column, column, partnerColumns, present } from '../../specification/columns'
import { goodsFormTitleBar } from '../form/goodsFormTitleBar'
import { PublishButtonsSection } from '../form/PublishButtonsSection'
import { PublishNote } from '../form/PublishNote'
import { SinglePrices } from '../form/SinglePrices'
import { SkuSection } from '../form/SkuSection'
import { playName } from '../play/playTypes'
import { activeDiscount, activeTemplate, asksPenalty } from '../rules/goodsValues'
import { asksPartners } from '../rules/productTypeUtils'
import { earningsText, getEarnings, isByWeight } from '../rules/typedSku'
import { skuSummary } from './summaries'
import { isPhysical, type Publishing } from './usePublishing'

interface Props {
  publishing: Publishing
  privateBadge?: string
  /** The sections. */
  children: ReactNode
}

/** The page of a form that publishes new goods. */
export function PublishForm({ publishing, privateBadge, children }: Props) {
  const { play, status, leave, publish, merchantData } = publishing
  return (
    <FormPage
      {...goodsFormTitleBar(play, privateBadge)}
      back={leave}
      status={status}
      foot={<PublishButtonsSection onPress={publish} />}
    >
      <PublishNote merchantData={merchantData} />
      {children}
    </FormPage>
  )
}

/** The prices and the stock of new goods: typed here, or built in the SKU editor. */
export function PublishPrices({ publishing }: { publishing: Publishing }) {
  const { play, values, form, selectSku } = publishing
  const hasPartners = play === 'inreward' && asksPartners()
  const earnings = getEarnings(values.single, play, activeDiscount(values))
  return (
    <SkuSection skuArr={values.skuArr} summaryOf={sku => skuSummary(sku, values, play)} onPress={selectSku}>
      <SinglePrices
        sku={values.single}
        fault={publishing.fault}
        onChange={single => form.change({ single })}
        hasSharerCommission={play === 'universalRebate'}
        earningsText={
          play === 'original' ? '' : `${playName(play)}收益 ${earningsText(values.single, earnings)}`
        }
        weightRef={form.weightInput}
        columns={present<Column>(
          column('price', '零售价', hasPartners ? '输入零售价' : '售卖价格'),
          column('stock', '库存', isPhysical(values.kind) ? '输入库存数' : '输入库存'),
          column('referencePrice', '参考价', '（选填）'),
          isByWeight(activeTemplate(values)) && column('weight', '重量', '份/kg'),
          asksPenalty(values) && column('damagePrice', '违约金', '输入违约金'),
          hasPartners && partnerColumns(),
        )}
      />
    </SkuSection>
  )
}
