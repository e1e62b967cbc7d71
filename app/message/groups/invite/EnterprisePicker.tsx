import { useState } from 'react'
import { BarButton } from '../../../component/bars/BarButton'
import { Press } from '../../../component/buttons/Press'
import { Page } from '../../../component/layout/Page'
import { Portrait } from '../../../component/media/Portrait'
import { AppText } from '../../../component/text/AppText'
import { useListen } from '../../../core/hooks/lifetime'
import { useReply } from '../../../core/hooks/useReply'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { ClerkCard } from '../../../core/types/card'
import { toggledIn } from '../../../core/utils/lists'
import { PagerList } from '../../../large_list/PagerList'
import { NoPage } from '../../../large_list/paging'
import { usePager } from '../../../large_list/usePager'
import { groupPayApi } from '../api'
import { checkboxProps, type Mark, PickMark } from '../picker/PickMark'
import { plainRow } from '../picker/rowStyles'
import { partnerEnterprises } from './partnerEnterprises'

const fetchCards = async (offset: number, limit: number) => {
  const { success, data } = await groupPayApi.getClerkMineListByFilter(offset, limit)
  if (!success) throw new NoPage('获取不到数据')
  return data ?? []
}

function EnterpriseChoiceRow({ card, mark, onPress }: { card: ClerkCard; mark?: Mark; onPress: () => void }) {
  return (
    <Press guard={mark ? 0 : 1000} {...checkboxProps(mark)} onPress={onPress} style={plainRow.row}>
      {mark && <PickMark mark={mark} />}
      <Portrait address={card.merchantHeadimg} size={48} />
      <AppText numberOfLines={2} style={plainRow.name}>
        {card.merchantName}
      </AppText>
    </Press>
  )
}

interface Props {
  /** Lets the user choose several enterprises. Otherwise the first tap closes the screen. */
  several?: boolean
}

/**
 * Chooses enterprises whose card holders can form a partner group. A user with two cards in an enterprise sees it
 * twice, and chooses it with either row.
 */
export function EnterprisePicker({ several = false }: Props) {
  const reply = useReply<'IMSelectBusinessList'>()
  const { pager, paging } = usePager(partnerEnterprises(fetchCards, d.user?.id))
  const [chosen, setChosen] = useState<string[]>([])
  useListen('search', () => pager.refresh())

  const confirm = () => {
    const cards = chosen.flatMap(code => paging.items.find(({ merchantCode }) => merchantCode === code) ?? [])
    if (cards.length) reply(cards)
    else toast('请选择企业')
  }

  const renderRow = (card: ClerkCard) => {
    const { merchantCode } = card
    if (!several) return <EnterpriseChoiceRow card={card} onPress={() => reply([card])} />
    return (
      <EnterpriseChoiceRow
        card={card}
        mark={chosen.includes(merchantCode) ? 'on' : 'off'}
        onPress={() => setChosen(toggledIn(chosen, merchantCode))}
      />
    )
  }

  return (
    <Page
      back
      title="选择企业"
      right={several && paging.items.length > 0 && <BarButton onPress={confirm}>确定</BarButton>}
      scroll={false}
    >
      <PagerList pager={pager} paging={paging} emptyText="无相关企业" renderItem={renderRow} />
    </Page>
  )
}
