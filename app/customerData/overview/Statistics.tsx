import { Page } from '../../component/layout/Page'
import { cardCalls } from '../../core/calls/cards'
import { useAnswer } from '../../core/hooks/useAnswer'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { ownStoreCode } from '../../team/lists'
import { roleClass } from '../rules'
import CustomerOverview from './CustomerOverview'
import PartnerOverview from './PartnerOverview'

/** A visitor of an enterprise, or else the holder of a card. */
export interface StatisticsParams {
  customerId?: string
  merchantCode?: string
  userId?: string
  /** For whom the visitor is a customer: "merchant" or the owner's role for the enterprise, else a partner. */
  userType?: string | number
  clerkId?: string
}

const { clerk_info } = service(cardCalls)

/** A visitor, as the enterprise or as one of its partners sees him. */
function Visitor({ customerId = '', userId, merchantCode = ownStoreCode(), userType }: StatisticsParams) {
  const isOfEnterprise = userType === 'merchant' || roleClass(userType) === 'owner'
  return (
    <CustomerOverview
      customerInfo={{ customerId, userId, merchantCode }}
      pageFrom={isOfEnterprise ? 2 : 1}
      identifierModel={{ role: isOfEnterprise ? '2' : '1' }}
    />
  )
}

function CardHolder({ clerkId = '' }: StatisticsParams) {
  const answer = useAnswer(() => clerk_info(clerkId), [clerkId])
  const { data: card } = answer
  const isDeleted = !card || card === '-1'
  // A temporary card belongs to no enterprise, which alone has figures.
  if (answer.status !== 'content' || isDeleted || card.merchantCode === 'temporary') {
    const status = { init: 'loading', content: 'empty', error: 'error' } as const
    return (
      <Page
        back
        title="合伙人概况"
        status={status[answer.status]}
        emptyText={isDeleted ? '该名片已删除' : '临时名片没有数据统计'}
        onRetry={answer.reload}
      />
    )
  }
  const { merchantCode, userId, name, phone, headimg: headImg, role } = card
  return (
    <PartnerOverview
      partnerDetailsData={{ merchantCode, userId, name, phone, headImg, role: String(role) }}
      identifierModel={{ merchantCode, userId: d.user?.id }}
    />
  )
}

/** The radar's page of whoever a message or a card names. */
export default function Statistics(params: StatisticsParams) {
  return params.customerId ? <Visitor {...params} /> : <CardHolder {...params} />
}
