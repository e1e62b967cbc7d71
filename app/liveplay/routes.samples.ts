import { BUYER, OWNER, SHOP } from '../../e2e/routes/demoRecords'
import type { Demo, Samples } from '../../e2e/routes/samples'
import { findEnterprise } from '../../server/enterprises/enterprises'
import { findRoom, showRoom } from '../../server/live/rooms'
import type { liveStartRoutes } from './routes'

const chatroomId = '9001'
const room = ({ world }: Demo) => showRoom(world, findRoom(world, chatroomId), true)

export default {
  user: OWNER,
  mode: 'BUSINESS',
  routes: {
    LiveForDetails: { params: { userId: OWNER, code: SHOP } },
    LiveInfoEditor: { params: demo => ({ data: room(demo), typePage: 'check', chatroomId }) },
    LiveManagementListView: { params: { chatroomData: { id: chatroomId }, type: '1' } },
    LivePalyRoomView: { user: BUYER, mode: 'SHOPPING', params: { userId: OWNER, code: SHOP } },
    LivePermissionManage: { params: demo => ({ chatroomData: room(demo) }) },
    LivePrecastList: { params: { chatroomId } },
    LivePushRoomView: {
      params: demo => ({ data: room(demo), infodata: findEnterprise(demo.world, SHOP) }),
    },
    LiveRecordedList: { params: { chatroomId, merchantCode: SHOP } },
    LiveRoomPasswordSet: {
      params: demo => ({ chatroomData: { ...room(demo), isPrivate: 1, password: '2468' } }),
    },
    // Opened as another owner, because this screen takes the room off the air.
    LiveStartSet: { user: '2018' },
  },
} satisfies Samples<typeof liveStartRoutes>
