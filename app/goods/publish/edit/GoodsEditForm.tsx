import { BigButton } from '../../../component/buttons/BigButton'
import { TextButton } from '../../../component/buttons/TextButton'
import { Card, FormPage } from '../../../component/form/FormPage'
import { PageFoot } from '../../../component/layout/Page'
import { colors, type } from '../../../component/theme'
import { ON_SHELF } from '../../../core/types/source'
import { getEventTypeName } from '../../../core/utils/productLabels'
import { CategoryRow, DescriptionInput, IndustryRow, TitleInput } from '../form/aboutSections'
import { CVideoAndImg } from '../form/CVideoAndImg'
import { CarroSelect } from '../form/controls'
import { SharedStockNote } from '../form/SharedStockNote'
import { SkuSection } from '../form/SkuSection'
import {
  AutoVerifyDaysInput,
  DEPOSIT_NOTE,
  DeadlineRow,
  FreightTemplateSection,
  RefundRow,
  ShareDiscountSection,
  templateText,
} from '../form/termsSections'
import { mediaValues } from '../rules/goodsValues'
import { editSummary } from './editSummary'
import { hasWriteOff } from './editValues'
import { type GoodsEditProps, useGoodsEdit } from './useGoodsEdit'

/** The form of `ActivityEdit`, once the goods have been loaded. */
export function GoodsEditForm(props: GoodsEditProps) {
  const { record } = props
  const edit = useGoodsEdit(props)
  const { section, values, isWarnTime, bIsSelf_Sell, isAgent, ownsFreight, isShowWeight } = edit
  // Goods can be collected at the store although their source is delivered.
  const isCollected = record.addressType === 'merchant'
  const others = (record.product.onshelfNum ?? 0) - (record.status === ON_SHELF ? 1 : 0)
  const restore = (
    <TextButton
      label="恢复货源图片"
      margin={0}
      labelStyle={[type.note, { color: colors.main }]}
      onPress={() => edit.form.change(mediaValues(record.product.fileJson))}
    />
  )
  return (
    <FormPage
      title="编辑商品"
      back={edit.leave}
      status={edit.status}
      foot={
        <PageFoot>
          <BigButton label="保存" onPress={edit.save} />
        </PageFoot>
      }
    >
      <Card>
        <IndustryRow {...section} />
        <CategoryRow {...section} storeCode={record.storeCode} />
      </Card>
      <Card>
        <TitleInput {...section} />
        <DescriptionInput {...section} />
      </Card>
      <CVideoAndImg {...section} link={isAgent && restore} />
      <SkuSection
        link="修改价格和规格"
        skuArr={values.skuArr}
        summaryOf={sku => editSummary(sku, record, { isAgent, isShowWeight })}
        onPress={edit.selectSku}
      />
      {bIsSelf_Sell && <SharedStockNote others={others} />}
      <Card>
        <ShareDiscountSection {...section} />
        <DeadlineRow
          {...section}
          isWarn={isWarnTime}
          note={values.kind === 'deposit' ? DEPOSIT_NOTE : undefined}
        />
        <CarroSelect name="商品途径" value={getEventTypeName(values.kind, record.addressType ?? 'user')} />
        {hasWriteOff(record) && <AutoVerifyDaysInput {...section} isAbleInput={bIsSelf_Sell} />}
        {isCollected && <CarroSelect name="提货地址" value={values.location.addr} valueLines={2} />}
        {ownsFreight && !isCollected && (
          <FreightTemplateSection
            template={values.logisticstempleData}
            merchantData={record.merchant}
            onChoose={edit.form.chooseTemplate}
          />
        )}
        {!ownsFreight && !isCollected && values.kind === 'logistics' && (
          <CarroSelect name="运费模板" value={templateText(values.logisticstempleData)} />
        )}
        <RefundRow {...section} isLocked={isAgent && record.product.returnAble === 0} />
      </Card>
    </FormPage>
  )
}
