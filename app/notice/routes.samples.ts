import { BUYER, OWNER, PICTURE } from '../../e2e/routes/demoRecords'
import type { Samples } from '../../e2e/routes/samples'
import { questions } from '../../server/help/questions'
import type { noticeRoutes } from './routes'

const conversation = (userId: string, name: string, count: number, envelope: object) => ({
  mqType: 'im_single',
  userId,
  name,
  count,
  headimg: PICTURE,
  timestamp: Date.now(),
  text: JSON.stringify(envelope),
})

const data = [
  conversation(BUYER, '林晓岚', 3, { type: 'text', text: '水蜜桃今天能发货吗？' }),
  conversation('1008', '许知远', 1, { type: 'shareGoods' }),
]

export default {
  user: OWNER,
  mode: 'BUSINESS',
  routes: {
    PushTogether: { params: { data } },
    JoinDetailList: { params: { code: 'delivery', title: '各地配送' } },
    JoinDetail: { params: { id: questions[0].id, title: questions[0].title } },
    FeedbackList: { user: BUYER, mode: 'SHOPPING' },
  },
} satisfies Samples<typeof noticeRoutes>
