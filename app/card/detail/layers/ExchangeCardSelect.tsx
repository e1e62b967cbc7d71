import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { useChange, useListen } from '../../../core/hooks/lifetime'
import { screenSize } from '../../../core/native/screenSize'
import { openView } from '../../../core/routing/open'
import { toast } from '../../../core/toast'
import type { ClerkCard } from '../../../core/types/card'
import type { LoadPage } from '../../../large_list/Pager'
import { usePager } from '../../../large_list/usePager'
import { cardApi } from '../cardApi'
import { hasEnterprise } from '../cardFacts'
import { OwnCardChooser } from '../parts/OwnCardChooser'
import { ButtonPair } from './PreviewBar'

/** After these a card for which the user has applied may be ready. */
const APPROVALS = ['clerkApplyAgree', 'pushesMissed'] as const

/** Loads pages until one holds a card that can be offered. */
const exchangePages = (): LoadPage<ClerkCard> => {
  let former: { index: number; id: string } | undefined
  return async (first, isFirst) => {
    if (isFirst) former = undefined
    for (let index = first; ; index++) {
      const cards = await cardApi.ListExchangeClerks({ index })
      // A platform that knows no pages answers the same cards to every number.
      const isRepeated = cards[0]?.id === former?.id && index !== former?.index
      if (!cards.length || isRepeated) return { rows: [], last: true }
      former = { index, id: cards[0].id }
      const rows = cards.filter(card => card.status === 1 && hasEnterprise(card))
      if (rows.length) return { rows, last: false, next: index + 1 }
    }
  }
}

/** The viewer chooses which of his cards he offers. */
export function ExchangeCardSelect({
  onSelect,
  onCancel,
}: {
  /** Its promise ends when the offer has been answered. */
  onSelect?: (card: ClerkCard) => unknown
  onCancel: () => void
}) {
  const [loadPage] = useState(exchangePages)
  const { paging, pager } = usePager(loadPage)
  useListen(APPROVALS, () => void pager.reload())
  /** By its id: a card that is approved meanwhile may come before it. */
  const [chosenId, choose] = useState<string>()
  const chosen = paging.items.find(({ id }) => id === chosenId)
  useChange(paging.items, () => {
    if (!chosenId) choose(paging.items[0]?.id)
  })
  const confirm = () => {
    if (!onSelect) return
    if (chosen) return onSelect(chosen)
    toast(paging.items.length || !paging.answered ? '请选择需要交换的名片' : '没有可交换的名片')
  }
  return (
    <View style={[styles.panel, { height: (screenSize().height * 2) / 3 }]}>
      <AppText style={styles.title}>选择和TA交换的名片</AppText>
      <OwnCardChooser
        pager={pager}
        paging={paging}
        isChosen={card => card === chosen}
        onChoose={({ id }) => choose(id)}
        adding={{
          label: '新增名片，新增名片需企业通过审核后方能交换',
          onPress: () => openView('MerchantClerkSearch', {}),
        }}
      />
      <ButtonPair labels={['取消交换', '确定交换']} onFirst={onCancel} onSecond={confirm} />
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { width: w1(330), borderRadius: 6, overflow: 'hidden', backgroundColor: colors.surface },
  title: { ...type.title, textAlign: 'center', paddingVertical: w1(16) },
})
