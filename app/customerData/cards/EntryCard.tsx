import { View } from 'react-native'
import { AppText } from '../../component/text/AppText'
import { openView } from '../../core/routing/open'
import { look } from '../frame/look'
import { isMember, isPartner, memberName, plainYuan, roleClass, shortPhone } from '../rules'
import type { BranchEntry, CustomerEntry, Entry, IdentifierModel, MemberEntry, PageFrom } from '../types'
import { Badge, RoleBadge } from './Badge'
import type { Figure } from './FigureGrid'
import { PersonCard, personCardHeight } from './PersonCard'

interface Props {
  entry: Entry
  pageFrom?: PageFrom
  /** The member who looks at the card. Without him a tap opens nothing. */
  viewer?: IdentifierModel
  /** Place in the ranking of a full list, which also shows whole phone numbers. */
  place?: number
}

const customerRows = (entry: CustomerEntry, ofEnterprise: boolean): Figure[][] => [
  [
    ['总消费金额(元)', plainYuan(entry.amount)],
    ['带来收益(元)', plainYuan(ofEnterprise ? entry.merchant_income : entry.clerk_income)],
    ['分享获客量(人)', entry.userCount],
  ],
  [
    ['订单(个)', entry.orderCount],
    ['分享(次)', entry.shares],
  ],
]

const memberRows = (entry: MemberEntry): Figure[][] => {
  const orders: Figure = ['总销量(单)', entry.orderCount]
  if (entry.type === 'agent') return [[orders, ['货源代理总数(个)', entry.agentProductCount]]]
  const first: Figure[] = [orders, ['商品分享数(次)', entry.orderShares]]
  if (roleClass(entry.role) === 'business') first.push(['客户总量(人)', entry.customerNum])
  return [
    first,
    [
      ['总销售金额(元)', plainYuan(entry.amount)],
      ['直播分享数(次)', entry.liveShares],
    ],
  ]
}

const openOverview = (entry: Entry, identifierModel: IdentifierModel, pageFrom?: PageFrom) => {
  if (!isMember(entry)) openView('CustomerOverview', { customerInfo: entry, identifierModel, pageFrom })
  else if (entry.type === 'agent') openView('AgentOverview', { AgentDetailsData: entry, identifierModel })
  else openView('PartnerOverview', { partnerDetailsData: entry, identifierModel })
}

export const entryHeight = (entry: Entry): number =>
  personCardHeight(isMember(entry) && entry.type === 'agent' ? 1 : 2)

export function EntryCard({ entry, pageFrom, viewer, place }: Props) {
  const onPress = viewer && (() => openOverview(entry, viewer, pageFrom))
  if (!isMember(entry))
    return (
      <PersonCard
        picture={entry.customerHeadimg}
        name={entry.customer}
        note={entry.phone}
        rows={customerRows(entry, pageFrom === 2 && !isPartner(viewer?.role))}
        onPress={onPress}
      />
    )
  return (
    <PersonCard
      picture={entry.headImg}
      name={memberName(entry)}
      note={place === undefined ? shortPhone(entry.phone) : entry.phone}
      end={entry.type === 'agent' ? <Badge text="代理商" /> : <RoleBadge role={entry.role} />}
      place={place}
      rows={memberRows(entry)}
      onPress={onPress}
    />
  )
}

/** The first two entries, as boards and overviews show them. */
export function FirstEntries({ entries, ...props }: Omit<Props, 'entry'> & { entries: Entry[] }) {
  return entries.slice(0, 2).map((entry, place) => <EntryCard key={place} entry={entry} {...props} />)
}

export const renderBranch = (branch: BranchEntry, place: number) => (
  <View style={look.card}>
    <PersonCard
      picture={branch.headImg}
      name={branch.merchantName}
      note={branch.address}
      end={<AppText style={look.note}>{branch.phone}</AppText>}
      place={place}
      rows={[
        [
          ['总营业额(元)', plainYuan(branch.amount)],
          ['订单(个)', branch.orderCount],
        ],
        [['客户量(人)', branch.userCount]],
      ]}
    />
  </View>
)
