import { StyleSheet, View } from 'react-native'
import { Portrait } from '../../../component/media/Portrait'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { type } from '../../../component/theme'
import { dayText } from '../../../core/utils/dates'
import { ownStoreCode } from '../../lists'
import { look } from '../../look'
import { partnerKind } from '../../roles'
import { teamUserApi } from '../api'
import { listLook } from '../listLook'
import { PartnerLine } from '../PartnerLine'
import type { FoundCustomer } from '../types'
import { partnersOf, updateShareRelation } from './shareRelation'
import { TeamUserSearch } from './TeamUserSearch'

const findCustomers = (searchKey: string, pageIndex: number) =>
  teamUserApi.rebate_search_customer({ pageIndex, pageLimit: 20, storeCode: ownStoreCode(), searchKey })

const renderCustomer = (customer: FoundCustomer, reload: () => void) => {
  const { userCode, headimg, nickname, name, role } = customer
  return (
    <View style={listLook.line}>
      <View style={look.row}>
        <Portrait address={headimg} size={48} />
        <View style={listLook.texts}>
          <AppText numberOfLines={1} style={type.strong}>
            {nickname || name}
          </AppText>
          {(role === 0 || role === 1) && <AppText style={look.note}>{partnerKind(role)}</AppText>}
        </View>
      </View>
      {partnersOf(customer).map(partner => (
        <View key={partner.userCode} style={styles.partner}>
          <PartnerLine
            code={partner.userCode}
            headimg={partner.headimg}
            name={partner.nickname || partner.name}
            note={dayText(partner.createdTime)}
            isBound={partner.isBound === 1}
            onBind={() => updateShareRelation({ customer: userCode, partner: partner.userCode }, reload)}
          />
        </View>
      ))}
    </View>
  )
}

/** Finds customers of the enterprise, to bind them to one of their partners. */
export default function TeamUserRelationSearch() {
  return <TeamUserSearch ask={findCustomers} renderRow={renderCustomer} />
}

const styles = StyleSheet.create({ partner: { marginLeft: w1(56) } })
