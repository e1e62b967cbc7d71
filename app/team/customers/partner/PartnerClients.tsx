import { View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { Portrait } from '../../../component/media/Portrait'
import { AppText } from '../../../component/text/AppText'
import { Tag } from '../../../component/text/Tag'
import { colors, type } from '../../../component/theme'
import { openView } from '../../../core/routing/open'
import { d } from '../../../core/state'
import { format } from '../../../core/utils/dates'
import { fen2yuan } from '../../../core/utils/money'
import { look } from '../../look'
import { personalTeamApi } from '../api'
import { CustomerList } from '../CustomerList'
import { listLook } from '../listLook'
import type { PartnerClient } from '../types'

function ClientItem({
  client,
  onPress,
}: {
  client: PartnerClient
  onPress: (client: PartnerClient) => void
}) {
  return (
    <Press onPress={() => onPress(client)} style={listLook.card}>
      <View style={look.row}>
        <Portrait address={client.userHeadimg || client.headimg} />
        <View style={listLook.texts}>
          <AppText numberOfLines={1} style={type.strong}>
            {client.userNickname || client.nickname}
          </AppText>
          <AppText style={look.note}>{format(client.createdTime, 'YYYY年MM月DD日')}</AppText>
        </View>
        <Tag
          text={client.isBind === 0 ? '未绑定' : '已绑定'}
          color={client.isBind === 1 ? colors.main : colors.muted}
        />
      </View>
      <View style={listLook.figures}>
        <AppText style={look.note}>{`购买数量 ${client.orderCount ?? 0}`}</AppText>
        <AppText style={look.note}>{`总价¥${fen2yuan(client.orderAmount)}`}</AppText>
        <AppText style={look.note}>{`带来的提成¥${fen2yuan(client.brokerage)}`}</AppText>
      </View>
    </Press>
  )
}

/** The customers that the user has brought to one enterprise. */
export function PartnerClients({
  storeCode = '',
  placeholder = '请输入搜索关键字',
  bottomRoom,
}: {
  storeCode?: string
  placeholder?: string
  bottomRoom?: number
}) {
  const partner = { storeCode, userCode: d.user?.code ?? '' }
  const openClient = (client: PartnerClient) => openView('ClientDetail', { ...client, ...partner })
  return (
    <CustomerList
      placeholder={placeholder}
      bottomRoom={bottomRoom}
      load={({ searchKey }, pageIndex) =>
        personalTeamApi.getRelatedCompanyCustomer({ ...partner, searchKey, pageIndex, pageLimit: 8 })
      }
      renderItem={(client: PartnerClient) => <ClientItem client={client} onPress={openClient} />}
    />
  )
}
