import { View } from 'react-native'
import { Portrait } from '../../../component/media/Portrait'
import { AppText } from '../../../component/text/AppText'
import { type } from '../../../component/theme'
import { look } from '../../look'
import { teamUserApi } from '../api'
import { listLook } from '../listLook'
import type { ShareTarget } from '../types'
import { TeamUserSearch } from './TeamUserSearch'

const renderPerson = ({ shareTargetHeadImg, shareTargetName }: ShareTarget) => (
  <View style={[look.row, listLook.line]}>
    <Portrait address={shareTargetHeadImg} size={48} />
    <AppText numberOfLines={1} style={[type.body, look.fill]}>
      {shareTargetName}
    </AppText>
  </View>
)

/** Finds the people whom the user's shares have led to a store. */
export default function TeamUserShareSearch({ code: storeCode }: { code: string }) {
  return (
    <TeamUserSearch
      ask={(searchKey, page) => teamUserApi.user_share_list_by_user({ page: page - 1, storeCode, searchKey })}
      renderRow={renderPerson}
    />
  )
}
