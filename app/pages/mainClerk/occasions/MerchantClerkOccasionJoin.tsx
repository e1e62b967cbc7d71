import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { TEMPORARY } from '../../../card/detail/cardFacts'
import { OwnCardChooser } from '../../../card/detail/parts/OwnCardChooser'
import { BigButton } from '../../../component/buttons/BigButton'
import { Page, PageFoot } from '../../../component/layout/Page'
import { Portrait } from '../../../component/media/Portrait'
import { w1 } from '../../../component/screenScale'
import { gated } from '../../../component/states/LoginGate'
import { AppText } from '../../../component/text/AppText'
import { type } from '../../../component/theme'
import { isLost } from '../../../core/answer'
import { emit } from '../../../core/events'
import { useListen } from '../../../core/hooks/lifetime'
import { useAnswer } from '../../../core/hooks/useAnswer'
import { useScreen } from '../../../core/hooks/useScreen'
import { changeViewAuto, openView } from '../../../core/routing/open'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { ClerkCard } from '../../../core/types/card'
import { usePager } from '../../../large_list/usePager'
import { api, PAGE_SIZE } from '../api'
import { JOIN_REPEAT } from '../calls'
import { common } from '../parts/common'
import { GreyLine } from '../parts/marks'
import { Heading } from './NameInput'
import { ownCardPages } from './ownCardPages'

const loadCards = ownCardPages(PAGE_SIZE, card => card.status === 1)

const CHANGES = ['ClerkListReload', 'MerchantClerkEdit'] as const

/** Whoever has scanned an occasion's code joins it here with one of his cards. */
export default gated(function MerchantClerkOccasionJoin({ id = '' }: { id?: string }) {
  const { whenOnTop } = useScreen()
  const { pager, paging } = usePager(loadCards)
  const info = useAnswer(() => api.getOccasionInfo(id))
  const [chosenId, setChosenId] = useState<string | null>(null)
  /** The cards that the user had before he made one here, which is then the chosen one. */
  const [former, setFormer] = useState<readonly ClerkCard[]>([])
  const [isSending, setSending] = useState(false)
  /** The last try had no answer, but may have arrived. */
  const isUnanswered = useRef(false)

  const reload = () => {
    pager.refresh()
    info.refresh()
  }
  useListen(CHANGES, reload)
  useListen('ClerkListReload', () => {
    setChosenId(null)
    setFormer(paging.items)
  })
  const isNew = ({ id, merchantCode }: ClerkCard) =>
    merchantCode === TEMPORARY && !former.some(card => card.id === id)
  const chosen = paging.items.find(card => (chosenId ? card.id === chosenId : !former.length || isNew(card)))

  const join = async () => {
    if (!chosen) return toast('请创建并选择名片')
    if (isSending) return
    setSending(true)
    const answer = await api.addClerkToOccasion({
      userId: d.user?.id,
      groupId: id,
      merchantCode: chosen.merchantCode,
      clerkId: chosen.id,
    })
    setSending(false)
    const isRepeated = answer.resultCode === JOIN_REPEAT
    if (!answer.success && !(isRepeated && isUnanswered.current)) {
      isUnanswered.current = isLost(answer)
      return toast(isRepeated ? '加入场合失败 重复加入' : '加入场合失败')
    }
    emit('MerchantOccasionReLoad')
    whenOnTop(() => changeViewAuto('MerchantClerkOccasionDetail', { groupId: id }))
  }

  const { situation, count } = info.data ?? {}
  const header = (
    <>
      {situation?.clerk && Boolean(situation.groupName) && (
        <View style={[common.card, styles.occasion]}>
          <Portrait address={situation.clerk.headimg} size={70} />
          <AppText style={type.heading}>{situation.groupName}</AppText>
          <GreyLine>{`(共${count ?? 0}人)`}</GreyLine>
        </View>
      )}
      <Heading>选择要加入的名片</Heading>
    </>
  )
  const isBusy = isSending || (paging.running !== null && !paging.answered)
  return (
    <Page
      title="加入场合"
      back
      scroll={false}
      status={isBusy ? 'loading' : 'content'}
      foot={
        <PageFoot>
          <BigButton label="加入场合" onPress={join} />
        </PageFoot>
      }
    >
      <OwnCardChooser
        isLarge
        pager={pager}
        paging={paging}
        header={header}
        onRefresh={reload}
        isChosen={card => card === chosen}
        onChoose={card => setChosenId(card.id)}
        adding={{ label: '新增并使用临时名片', onPress: () => openView('MerchantClerkTempNew') }}
      />
    </Page>
  )
})

const styles = StyleSheet.create({ occasion: { alignItems: 'center', gap: w1(6), paddingVertical: w1(20) } })
