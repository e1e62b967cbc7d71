import { colors } from '../../component/theme'
import { AGENCY_ACCEPTED, type ProductAgent } from '../../core/types/agency'
import { goodsCover } from '../../core/utils/goodsMedia'
import { getMaxAndMin } from '../../core/utils/priceNumberUtils'
import { type ActingParams, actingRecord } from '../acting'
import { isManagedInApp, leaveAgency, publishAgency } from '../agency/agencyCommands'
import { GoodHeaderView } from '../row/GoodHeaderView'
import { GoodInfoView } from '../row/GoodInfoView'
import { GoodsRow } from '../row/GoodsRow'
import { OptionButtonView } from '../row/OptionButtonView'
import { RowTag } from '../row/RowTag'
import { sourceStateText } from '../row/rowFacts'
import { openSource } from '../sourceCommands'
import { BrandLine } from './BrandLine'

/** An application of an agent that waits for the brand, or to be published as goods. */
export function AgentApplicationItem({ data, acting }: { data: ProductAgent; acting: ActingParams }) {
  const { product } = data
  if (!product) return null
  const isAccepted = data.status === AGENCY_ACCEPTED
  const openDetail = () => openSource(product, acting.permissionCode)
  const publish = () => isManagedInApp(product) && publishAgency(data, actingRecord(acting))
  const leave = () => isManagedInApp(product) && leaveAgency(data)
  return (
    <GoodsRow
      onPress={openDetail}
      store={product.store && <BrandLine store={product.store} />}
      head={<GoodHeaderView product={product} />}
      buttons={
        <>
          {isAccepted ? (
            <OptionButtonView status="一键发布" pas="main" optionHandle={publish} />
          ) : (
            <OptionButtonView status="查看详情" optionHandle={openDetail} />
          )}
          <OptionButtonView status={isAccepted ? '退出代理' : '取消申请'} optionHandle={leave} />
        </>
      }
    >
      <GoodInfoView
        image={goodsCover(product.fileJson)}
        productStrStatus={sourceStateText(product.status)}
        title={product.name}
        priceLabel={product.typeCode === 'estate' ? '货源定金' : '出厂价'}
        stringPrice={getMaxAndMin(product.skus?.length ? product.skus : [{ price: product.price ?? 0 }])}
        tags={isAccepted ? <RowTag text="待发布" color={colors.main} /> : <RowTag text="审核中" />}
      />
    </GoodsRow>
  )
}
