import { colors } from '../../component/theme'
import { openView } from '../../core/routing/open'
import type { AgencyShop } from '../../core/types/agency'
import { DELETED } from '../../core/types/source'
import { goodsCover } from '../../core/utils/goodsMedia'
import { type ActingParams, actingCode } from '../acting'
import { GoodInfoView } from '../row/GoodInfoView'
import { GoodsRow } from '../row/GoodsRow'
import { OptionButtonView } from '../row/OptionButtonView'
import { RowTag } from '../row/RowTag'
import { factoryPrice } from '../row/rowFacts'
import { StoreLine } from '../row/StoreLine'
import { leaveBrand } from './agencyCommands'
import { StoreCity } from './StoreCity'

const stateText = ({ acceptNum, waittingNum }: AgencyShop) => {
  if (acceptNum) return waittingNum ? '部分货源通过申请等待编辑' : '通过申请等待编辑'
  return waittingNum ? '等待品牌厂家通过申请' : ''
}

/** A brand to which an agent has applied, with how its applications stand. */
export function AgencyShopItem({
  data,
  permissionCode,
  permissionData,
}: { data: AgencyShop } & ActingParams) {
  const { product, acceptNum, waittingNum, storeCode } = data
  const store = product.store ?? data.store
  const openApplications = () =>
    openView('GroupApplicationForAgencyApply', { data, permissionData, permissionCode })
  return (
    <GoodsRow
      onPress={openApplications}
      store={
        store && (
          <StoreLine store={store}>
            <StoreCity store={store} />
          </StoreLine>
        )
      }
      buttons={
        <>
          <OptionButtonView status="查看详情" optionHandle={openApplications} />
          <OptionButtonView
            status="取消代理"
            optionHandle={() => leaveBrand(actingCode({ permissionCode }), storeCode)}
          />
        </>
      }
    >
      <GoodInfoView
        image={goodsCover(product.fileJson)}
        strStatus={product.status === DELETED ? '已结束' : ''}
        title={`${acceptNum ?? 0}个货源待编辑`}
        description={waittingNum ? `${waittingNum}个货源申请` : ''}
        priceLabel="出厂价"
        stringPrice={factoryPrice(product)}
        tags={<RowTag text={stateText(data)} color={acceptNum ? colors.danger : colors.muted} />}
      />
    </GoodsRow>
  )
}
