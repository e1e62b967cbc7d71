import MapPin from 'lucide-react-native/icons/map-pin'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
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

const stateText = ({ acceptNum, waittingNum }: AgencyShop) => {
  if (acceptNum) return waittingNum ? '部分货源通过申请等待编辑' : '通过申请等待编辑'
  return waittingNum ? '等待品牌厂家通过申请' : ''
}

/** A brand to which an agent has applied, with how its applications stand. Its city is a fixed text, as agreed. */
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
            <MapPin size={w1(12)} color={colors.hint} />
            <AppText style={[type.note, { color: colors.hint }]}>南宁市</AppText>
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
