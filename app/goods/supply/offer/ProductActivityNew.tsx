import { BigButton } from '../../../component/buttons/BigButton'
import { TextButton } from '../../../component/buttons/TextButton'
import { Card, FormPage } from '../../../component/form/FormPage'
import { PageFoot } from '../../../component/layout/Page'
import { colors, type } from '../../../component/theme'
import { d } from '../../../core/state'
import { format } from '../../../core/utils/dates'
import { CategoryRow, DescriptionInput, IndustryRow, TitleInput } from '../../publish/form/aboutSections'
import { CVideoAndImg } from '../../publish/form/CVideoAndImg'
import { CarroSelect, CSwitch } from '../../publish/form/controls'
import { goodsFormTitleBar } from '../../publish/form/goodsFormTitleBar'
import { PickupAddressSection } from '../../publish/form/PickupAddressSection'
import { PublishNote } from '../../publish/form/PublishNote'
import { Refusable } from '../../publish/form/Refusable'
import { SharedStockNote } from '../../publish/form/SharedStockNote'
import { SkuSection } from '../../publish/form/SkuSection'
import {
  AutoVerifyDaysInput,
  DeadlineRow,
  FreightTemplateSection,
  PathwayRow,
  ShareDiscountSection,
  templateText,
} from '../../publish/form/termsSections'
import { activeTemplate, mediaValues } from '../../publish/rules/goodsValues'
import { isByWeight } from '../../publish/rules/typedSku'
import { offerSummary } from './offerRules'
import { type OfferParams, sourceKindOf } from './offerValues'
import { useOffer } from './useOffer'
import { WeightInputs } from './WeightInputs'

/** The rows that say on which terms the source is sold. */
function OfferTermsCard({ offer }: { offer: ReturnType<typeof useOffer> }) {
  const { section, values, isWarnTime, source, merchantData, bIsSelf_Sell, form } = offer
  const kind = source?.typeCode
  const template = activeTemplate(values)
  return (
    <Card>
      <ShareDiscountSection {...section} />
      {offer.ableEditeEndTime ? (
        <DeadlineRow {...section} isWarn={isWarnTime} />
      ) : (
        <CarroSelect name="截止时间" value={format(values.endTime, 'YYYY-MM-DD HH:mm')} isWarn={isWarnTime} />
      )}
      <PathwayRow values={values} onChange={kind === 'logistics' ? form.change : undefined} />
      {kind === 'service' && <AutoVerifyDaysInput {...section} isAbleInput={false} />}
      {values.kind === 'logistics' &&
        (bIsSelf_Sell ? (
          <FreightTemplateSection
            template={template}
            merchantData={merchantData}
            onChoose={offer.form.chooseTemplate}
          />
        ) : (
          <CarroSelect name="运费模板" value={templateText(template)} />
        ))}
      {isByWeight(template) && (
        <WeightInputs
          skus={values.skus}
          isEditable={bIsSelf_Sell}
          inputRef={form.weightInput}
          onChange={skus => form.change({ skus })}
        />
      )}
      <CSwitch name="支持退款(不可修改)" value={values.switchSalesReturn} isLocked onChange={() => {}} />
    </Card>
  )
}

/** Publishes a source as goods of the acting enterprise: its own source, or a brand's as its agent. */
export default function ProductActivityNew(params: OfferParams) {
  const offer = useOffer(params)
  const { section, values, source, form } = offer
  const isForAgents = sourceKindOf(source) === 'agent'

  const restore = (
    <TextButton
      label="恢复货源图片"
      labelStyle={[type.note, { color: colors.main, margin: 0 }]}
      onPress={() => form.change(mediaValues(source?.fileJson))}
    />
  )
  return (
    <FormPage
      {...goodsFormTitleBar(offer.play, '私域流量')}
      back={offer.leave}
      status={offer.status}
      foot={
        <PageFoot>
          <BigButton label="发布商品" onPress={offer.publish} />
        </PageFoot>
      }
    >
      <PublishNote merchantData={offer.merchantData} savesDrafts={false} />
      <Card>
        <IndustryRow {...section} />
        <CategoryRow {...section} storeCode={offer.merchantData?.code} />
      </Card>
      <Card>
        <TitleInput {...section} />
        <DescriptionInput {...section} />
      </Card>
      <CVideoAndImg
        {...section}
        showImageAdd={!isForAgents || source?.store?.userId === d.user?.id}
        link={restore}
      />
      <Refusable fault={section.fault} fields={['price', 'universalRebate_bonus', 'weight']}>
        <SkuSection
          skuArr={values.skus}
          link="编辑价格和佣金"
          summaryOf={sku => offerSummary(sku, isForAgents, offer.terms)}
          onPress={offer.openSkuEditor}
        />
      </Refusable>
      {offer.bIsSelf_Sell && <SharedStockNote others={source?.onshelfNum} />}
      <OfferTermsCard offer={offer} />
      {values.kind === 'service' && <PickupAddressSection {...section} />}
    </FormPage>
  )
}
