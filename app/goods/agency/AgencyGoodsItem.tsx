import { colors } from '../../component/theme'
import {
  AGENCY_ACCEPTED,
  AGENCY_ENDED,
  AGENCY_REJECTED,
  AGENCY_WAITING,
  type ProductAgent,
} from '../../core/types/agency'
import { DELETED } from '../../core/types/source'
import { goodsCover } from '../../core/utils/goodsMedia'
import type { ActingParams } from '../acting'
import { GoodInfoView } from '../row/GoodInfoView'
import { GoodsRow } from '../row/GoodsRow'
import { OptionButtonView } from '../row/OptionButtonView'
import { RowTag } from '../row/RowTag'
import { factoryPrice } from '../row/rowFacts'
import { StoreLine } from '../row/StoreLine'
import { openSource } from '../sourceCommands'
import { applyAgain, editAgency, leaveAgency } from './agencyCommands'
import { StoreCity } from './StoreCity'

const STATES: Record<number, { text: string; color: string }> = {
  [AGENCY_ENDED]: { text: '已取消', color: colors.muted },
  [AGENCY_WAITING]: { text: '等待品牌厂家通过申请', color: colors.warning },
  [AGENCY_ACCEPTED]: { text: '品牌厂家通过申请', color: colors.main },
  [AGENCY_REJECTED]: { text: '品牌厂家驳回申请', color: colors.danger },
}

interface Props {
  data?: ProductAgent | null
  /** The enterprise whose application it is. Without it the row has no buttons. */
  acting?: ActingParams
  /** Replaces the usual tap, which opens the source. */
  onOpen?: () => void
}

function Operations({ data, acting }: { data: ProductAgent; acting: ActingParams }) {
  if (data.status === AGENCY_WAITING)
    return <OptionButtonView status="取消申请" optionHandle={() => leaveAgency(data)} />
  if (data.status !== AGENCY_ACCEPTED)
    return <OptionButtonView status="再次申请" optionHandle={() => applyAgain(data, acting)} />
  return (
    <>
      <OptionButtonView status="退出代理" optionHandle={() => leaveAgency(data)} />
      <OptionButtonView status="编辑" pas="main" optionHandle={() => editAgency(data, acting)} />
    </>
  )
}

/** One agency record: the brand, the source with its price, and how the application stands. */
export function AgencyGoodsItem({ data, acting, onOpen }: Props) {
  if (!data?.product) return null
  const { product } = data
  return (
    <GoodsRow
      onPress={onOpen ?? (() => openSource(product, acting?.permissionCode ?? null))}
      store={
        <StoreLine store={{ ...product.store, name: product.store?.name || '数据异常' }}>
          <StoreCity store={product.store} />
        </StoreLine>
      }
      buttons={acting && <Operations data={data} acting={acting} />}
    >
      <GoodInfoView
        image={goodsCover(product.fileJson)}
        strStatus={product.status === DELETED ? '已结束' : ''}
        title={product.name}
        description={product.description}
        priceLabel="渠道价格"
        stringPrice={factoryPrice(product)}
        tags={<RowTag {...STATES[data.status]} />}
      />
    </GoodsRow>
  )
}
