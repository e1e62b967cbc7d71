import { BUYER, OWNER, PICTURE, SHOP } from '../../e2e/routes/demoRecords'
import type { Samples } from '../../e2e/routes/samples'
import type { messageRoutes } from './routes'

const peer = { userId: BUYER, nickname: '林晓岚', headimg: PICTURE }
const group = { groupId: '100001', name: '青禾鲜果大家庭' }
const messageData = { type: 'text', text: '你好' }
const shareData = { type: 'merchant', titleString: '青禾鲜果', data: { code: SHOP } }

export default {
  user: OWNER,
  mode: 'SHOPPING',
  routes: {
    IMSingleChatPage: { params: { data: peer } },
    IMSingleChatLargePage: { params: { data: peer } },
    IMGroupChatPage: { params: { data: group } },
    ChatGoodsPicker: { params: { merchantCode: SHOP } },
    IMForwardSessionPage: { params: { messageData } },
    IMForwardingGroupList: { params: { messageData } },
    shareIm: { params: { data: shareData } },
    groupList: { params: { shareData } },
    IMSendRedEnvelopePage: { params: { groupId: group.groupId, groupNumber: 6, merchantCode: SHOP } },
    RedEnvelopeAddAttachment: { params: { merchantCode: SHOP } },
    redEnvelopeReceiveList: {
      user: '2007',
      params: {
        data: {
          type: 'redEnvelope',
          relationCode: 'R1005',
          userName: '陈立行',
          headimg: PICTURE,
          contentText: '完赛快乐',
        },
      },
    },
    ImagePreviewPage: { params: { list: [PICTURE] } },
  },
} satisfies Samples<typeof messageRoutes>
