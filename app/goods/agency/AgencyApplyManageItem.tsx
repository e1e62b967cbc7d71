import { SelectableRow } from '../../component/lists/SelectableRow'
import { openView } from '../../core/routing/open'
import {
  AGENCY_ACCEPTED,
  AGENCY_REJECTED,
  type AgencyDecision,
  type ProductAgent,
} from '../../core/types/agency'
import { goodsCover } from '../../core/utils/goodsMedia'
import { GoodInfoView } from '../row/GoodInfoView'
import { GoodsRow } from '../row/GoodsRow'
import { OptionButtonView } from '../row/OptionButtonView'
import { RowTag } from '../row/RowTag'
import { factoryPrice } from '../row/rowFacts'

interface Props {
  data: ProductAgent
  /** In edit mode the row has a tick in place of its buttons. */
  isEditing: boolean
  isSelected: boolean
  onToggle: () => void
  onDecide: (status: AgencyDecision) => void
}

export function DecisionButtons({ onDecide }: Pick<Props, 'onDecide'>) {
  return (
    <>
      <OptionButtonView status="接受代理" pas="main" optionHandle={() => onDecide(AGENCY_ACCEPTED)} />
      <OptionButtonView status="拒绝" optionHandle={() => onDecide(AGENCY_REJECTED)} />
    </>
  )
}

/** An application that waits for the brand's decision. */
export function AgencyApplyManageItem({ data, isEditing, isSelected, onToggle, onDecide }: Props) {
  const { product, productCode } = data
  if (!product) return null
  return (
    <SelectableRow label={product.name} isSelected={isSelected} onToggle={isEditing ? onToggle : undefined}>
      <GoodsRow
        onPress={() => openView('GroupGoodsDetail', { productCode })}
        buttons={!isEditing && <DecisionButtons onDecide={onDecide} />}
      >
        <GoodInfoView
          image={goodsCover(product.fileJson)}
          title={product.name}
          description={product.description}
          priceLabel="出厂价"
          stringPrice={factoryPrice(product)}
          tags={<RowTag text="等待审核通过" />}
        />
      </GoodsRow>
    </SelectableRow>
  )
}
