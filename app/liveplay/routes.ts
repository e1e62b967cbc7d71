import { route } from '../core/routing/route'
import type { LiveChatroom } from '../core/types/live'
import type { AudienceParams } from './audience/audienceRoom'
import type { HostParams } from './host/hostRoom'
import type { MemberListParams } from './members/LiveManagementListView'
import type { PrecastListParams } from './recordings/LivePrecastList'
import type { LiveDetailsParams, RecordedListParams } from './recordings/params'
import type { LiveInfoParams } from './start/RoomInfo'

export const liveStartRoutes = {
  BarragePreview: route(() => import('./barrage/BarragePreview')),
  LiveForDetails: route<LiveDetailsParams>(() => import('./recordings/LiveForDetails')),
  LiveInfoEditor: route<LiveInfoParams>(() => import('./start/LiveInfoEditor')),
  LiveManagementListView: route<MemberListParams>(() => import('./members/LiveManagementListView')),
  LivePalyRoomView: route<AudienceParams>(() => import('./audience/LivePalyRoomView')),
  LivePermissionManage: route<{ chatroomData: LiveChatroom }>(() => import('./members/LivePermissionManage')),
  LivePrecastList: route<PrecastListParams>(() => import('./recordings/LivePrecastList')),
  LivePushRoomView: route<HostParams>(() => import('./host/LivePushRoomView')),
  LiveRecordedList: route<RecordedListParams>(() => import('./recordings/LiveRecordedList')),
  LiveRoomPasswordSet: route<{ chatroomData: LiveChatroom }>(() => import('./password/LiveRoomPasswordSet')),
  LiveStartSet: route(() => import('./start/LiveStartSet')),
  LiveTagList: route<{ tagCode?: string }>(() => import('./lists/LiveTagList')),
}
