import Link from 'lucide-react-native/icons/link'
import { View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { Page } from '../../../component/layout/Page'
import { Portrait } from '../../../component/media/Portrait'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { Tag } from '../../../component/text/Tag'
import { colors, type } from '../../../component/theme'
import { openView } from '../../../core/routing/open'
import { format } from '../../../core/utils/dates'
import { fen2yuan } from '../../../core/utils/money'
import { ownStoreCode } from '../../lists'
import { look } from '../../look'
import { companyCustomerApi } from '../api'
import { CustomerList } from '../CustomerList'
import { listLook } from '../listLook'
import type { CompanyClient } from '../types'

const renderCustomer = (item: CompanyClient) => (
  <Press
    testID={`customer-${item.code}`}
    onPress={() => openView('ClientDetailByCompany', { item })}
    style={listLook.card}
  >
    <View style={look.row}>
      <Portrait address={item.headimg} />
      <AppText numberOfLines={1} style={[type.strong, look.fill]}>
        {item.nickname}
      </AppText>
      {item.isBind === 0 ? (
        <Tag text="未绑定" color={colors.muted} />
      ) : (
        <>
          <Link size={w1(13)} color={colors.main} />
          <AppText numberOfLines={1} style={[type.note, { maxWidth: w1(110) }]}>
            {item.bandName}
          </AppText>
        </>
      )}
    </View>
    <View style={listLook.figures}>
      <AppText style={type.note}>{`购买数量 ${item.orderCount ?? 0}`}</AppText>
      <AppText style={[type.note, look.fill]}>{`总价 ¥${fen2yuan(item.orderAmount)}`}</AppText>
      <AppText style={look.note}>{format(item.createdTime, 'YYYY年MM月DD日')}</AppText>
    </View>
  </Press>
)

export default function ClientsManage() {
  return (
    <Page title="企业客户管理" back scroll={false}>
      <CustomerList
        placeholder="搜索客户关键字"
        hasPeriod
        load={(query, pageIndex) =>
          companyCustomerApi.getCustomers({ ...query, storeCode: ownStoreCode(), pageIndex, pageLimit: 10 })
        }
        renderItem={renderCustomer}
      />
    </Page>
  )
}
