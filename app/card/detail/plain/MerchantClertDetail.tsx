import Contact from 'lucide-react-native/icons/contact'
import Pencil from 'lucide-react-native/icons/pencil'
import QrCode from 'lucide-react-native/icons/qr-code'
import Share2 from 'lucide-react-native/icons/share-2'
import Trash2 from 'lucide-react-native/icons/trash-2'
import { useState } from 'react'
import { openView } from '../../../core/routing/open'
import { cardService, MESSAGE_TITLE } from '../cardApi'
import { mayShare, passesExpiry, readKept } from '../cardDetailHelpers'
import type { PlainCardParams } from '../params'
import { MessagePanel } from './MessagePanel'
import { PlainCardPage } from './PlainCardPage'
import { usePlainCard } from './usePlainCard'

/** One of the user's own cards, opened from the lists that manage them. */
export default function MerchantClertDetail(params: PlainCardParams) {
  const [switchStatus, setSwitchStatus] = useState(0)
  const plain = usePlainCard(params, {
    async onOpened(card) {
      page.recordVisit(card, { browses: false })
      setSwitchStatus((await readKept('cover', card.id)) ?? 0)
    },
  })
  const { page, panel, isContact, saveContact, setNote } = plain

  const showCode = () => {
    if (passesExpiry(page.card, '该企业已过期，部分功能暂时无法使用！'))
      openView('MerchantClerkQrcode', { data: page.card })
  }
  const edit = () => {
    if (passesExpiry(page.card)) openView('SelectCardTemplate', { data: page.card })
  }
  const writeMessage = () => {
    if (passesExpiry(page.card) && mayShare(page.card)) page.set({ panel: 'message' })
  }

  const shareMessage = async (content: string) => {
    page.set({ status: 'loading', panel: null })
    const { success, data } = await cardService.clerk_share_mine_add({ content, title: MESSAGE_TITLE })
    page.set({ status: 'content' })
    setNote({ id: success ? data : null, content })
  }

  return (
    <>
      <PlainCardPage
        title="我的名片"
        plain={plain}
        switchStatus={switchStatus}
        sceneRouteName="MerchantClertDetail"
        actions={[
          { label: '二维码', Icon: QrCode, onPress: showCode },
          page.isOwn && { label: '编辑', Icon: Pencil, onPress: edit },
          { label: '留言分享', Icon: Share2, onPress: writeMessage },
          { label: isContact ? '已存通讯录' : '存入通讯录', Icon: Contact, onPress: saveContact },
          page.isOwn && { label: '删除', Icon: Trash2, onPress: page.askDelete },
        ]}
      />
      {panel === 'message' && (
        <MessagePanel clerkId={page.card.id} onShare={shareMessage} onClose={page.closePanel} />
      )}
    </>
  )
}
