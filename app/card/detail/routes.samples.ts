import { BUYER, OWNER, PICTURE } from '../../../e2e/routes/demoRecords'
import type { Demo, Samples } from '../../../e2e/routes/samples'
import { findCard, showCard } from '../../../server/cards/cards'
import { demoCards } from '../../../server/cards/demo'
import type { cardRoutes } from './routes'

const card = ({ world }: Demo) => showCard(world, findCard(world, demoCards.business))
const withCard = { params: (demo: Demo) => ({ data: card(demo) }) }
const paper = {
  id: '1',
  type: 'shooting',
  creatTime: 0,
  name: '高远',
  headimg: PICTURE,
  phone: '13655556666',
  email: '',
  wx: '',
  company: '杭州冰川冷链有限公司',
  position: '运营经理',
  addr: '杭州市余杭区良渚路18号',
}

export default {
  user: OWNER,
  mode: 'BUSINESS',
  routes: {
    WorkCard: { params: { id: demoCards.business } },
    GreetingCard: { params: { id: demoCards.festival } },
    MediaCard: { params: { id: demoCards.video } },
    PosterCard: { params: { id: demoCards.placard } },
    MerchantCardHolderDetails: { ...withCard, user: BUYER, mode: 'SHOPPING' },
    MerchantClertDetail: withCard,
    SelectCardTemplate: withCard,
    MerchantClertEdit: withCard,
    MerchantClertNoteList: { params: demo => ({ clerkId: demoCards.business, clerkData: card(demo) }) },
    MerchantClertNoteEdit: { params: { clerkId: demoCards.business } },
    TemporaryDetail: { params: paper },
    TemporaryEdite: { params: paper },
  },
} satisfies Samples<typeof cardRoutes>
