import { useState } from 'react'
import { hasEnterprise } from '../../../card/detail/cardFacts'
import { OwnCardChooser } from '../../../card/detail/parts/OwnCardChooser'
import { BigButton } from '../../../component/buttons/BigButton'
import { Page, PageFoot } from '../../../component/layout/Page'
import { gated } from '../../../component/states/LoginGate'
import { whyFailed } from '../../../core/answer'
import { emit } from '../../../core/events'
import { useListen } from '../../../core/hooks/lifetime'
import { useScreen } from '../../../core/hooks/useScreen'
import { changeView } from '../../../core/routing/open'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import { format } from '../../../core/utils/dates'
import { usePager } from '../../../large_list/usePager'
import { api } from '../api'
import { LONGEST_OCCASION_NAME } from '../calls'
import { Heading, NameInput } from './NameInput'
import { ownCardPages } from './ownCardPages'

const loadCards = ownCardPages(2, card => card.status === 1 && hasEnterprise(card))

const CHANGES = ['ClerkListReload', 'MerchantClerkEdit'] as const

/** Creates an occasion, in which the user takes part with one of his cards. */
export default gated(function MerchantClerkOccasionNew() {
  const { whenOnTop } = useScreen()
  const { pager, paging } = usePager(loadCards)
  const [name, setName] = useState(() => format(Date.now(), 'YYYY年MM月DD日'))
  const [chosenId, setChosenId] = useState<string | null>(null)
  const [isSending, setSending] = useState(false)
  useListen(CHANGES, () => pager.refresh())

  const create = async () => {
    if (!name) return toast('请填写场合名称')
    if (!paging.items.length) return toast('请创建并选择名片')
    const card = paging.items.find(one => one.id === chosenId)
    if (!card?.headimg || isSending) return
    setSending(true)
    const answer = await api.clerk_situation_add({
      userId: d.user?.id,
      groupName: name,
      clerkId: card.id,
      headimg: card.headimg,
    })
    setSending(false)
    if (!answer.success) return toast(`创建场合失败，${whyFailed(answer.message)}`)
    toast('创建场合成功')
    emit('MerchantOccasionNew')
    // The invitation takes this screen's place, so that no way back leads to the form.
    whenOnTop(() => changeView('MerchantClerkOccasionQrcode', { id: answer.data, occasionName: name }))
  }

  return (
    <Page
      title="新建场合"
      back
      scroll={false}
      status={isSending ? 'loading' : 'content'}
      foot={
        <PageFoot>
          <BigButton label="完成创建" onPress={create} />
        </PageFoot>
      }
    >
      <Heading>场合名称</Heading>
      <NameInput value={name} placeholder="请输入" maxLength={LONGEST_OCCASION_NAME} onChangeText={setName} />
      <Heading>选择名片</Heading>
      <OwnCardChooser
        isLarge
        pager={pager}
        paging={paging}
        isChosen={card => card.id === chosenId}
        onChoose={card => setChosenId(card.id)}
      />
    </Page>
  )
})
