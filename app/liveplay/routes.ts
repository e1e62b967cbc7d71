import { route } from '../core/routing/route'
import type { LiveChatroom } from '../core/types/live'
import type { AudienceParams } from './audience/audienceRoom'
import type { HostParams } from './host/hostRoom'
import type { MemberListParams } from './members/LiveManagementListView'
import type { PrecastListParams } from './recordings/LivePrecastList'
import type { LiveDetailsParams, RecordedListParams } from './recordings/params'
import type { LiveInfoParams } from './start/RoomInfo'

export const liveStartRoutes = {
  LiveForDetails: route<LiveDetailsParams>(() => import('./recordings/LiveForDetails')),
  LiveInfoEditor: route<LiveInfoParams, { title: string }>(() => import('./start/LiveInfoEditor')),
  LiveManagementListView: route<MemberListParams>(() => import('./members/LiveManagementListView')),
  LivePalyRoomView: route<AudienceParams>(() => import('./audience/LivePalyRoomView')),
  LivePermissionManage: route<{ chatroomData: LiveChatroom }>(() => import('./members/LivePermissionManage')),
  LivePrecastList: route<PrecastListParams>(() => import('./recordings/LivePrecastList')),
  LivePushRoomView: route<HostParams>(() => import('./host/LivePushRoomView')),
  LiveRecordedList: route<RecordedListParams>(() => import('./recordings/LiveRecordedList')),
  LiveRoomPasswordSet: route<{ chatroomData: LiveChatroom }>(() => import('./password/LiveRoomPasswordSet')),
  LiveStartSet: route(() => import('./start/LiveStartSet')),

  // Nothing in the client opens these routes.
  BarragePreview: route(() => import('./barrage/BarragePreview')),
  LiveTagList: route<{ tagCode?: string }>(() => import('./lists/LiveTagList')),
}
