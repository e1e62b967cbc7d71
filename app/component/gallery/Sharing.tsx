/*
 * Opens the share panels with data loaded from the service. A press fetches a card, an enterprise
 * or a goods event, a builder turns the answer into a Panel function, and show stores that
 * function and makes it visible. Sharing then calls the stored function on each render with the
 * current visibility and a close handler. The settle-in panel needs no data and goes to show
 * directly.
 */
import { type ReactNode, useState } from 'react'
import { cardCalls } from '../../core/calls/cards'
import { goodsCalls } from '../../core/calls/goods'
import { merchantCalls } from '../../core/calls/merchants'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import type { ClerkCard } from '../../core/types/card'
import type { Enterprise } from '../../core/types/enterprise'
import type { GoodsEvent } from '../../core/types/goods'
import { goodsCover } from '../../core/utils/goodsMedia'
import { BottomPopup } from '../dialogs/BottomPopup'
import { ListCell } from '../lists/ListCell'
import { CardSharePanel } from '../shareModule/CardSharePanel'
import { SharePanel } from '../shareModule/SharePanel'
import { ProductSharePanel } from '../unused/ProductSharePanel'
import { SettleInShareSheet } from '../unused/SettleInShareSheet'
import { Sample } from './Sample'

/**
 * The order matters, because enterprisePanel drops the first entry by position.
 */
const CHANNELS = ['名片商城', '海报', '微信', '朋友圈', '链接', '短信']

/**
 * Picks three calls out of three groups, so the service made here offers just what the panels
 * load.
 */
const { clerk_info, getEventProductInfo, merchantInfo } = service({
  clerk_info: cardCalls.clerk_info,
  getEventProductInfo: goodsCalls.getEventProductInfo,
  merchantInfo: merchantCalls.merchantInfo,
})

/**
 * Draws a panel from its visibility. The data is already bound by the builder, so Sharing can
 * treat every kind alike.
 */
type Panel = (isShow: boolean, close: () => void) => ReactNode

/**
 * Offers the channels from 海报 onwards: slice(1) leaves out 名片商城, which only the card panel shows.
 * The first background picture is used, or none if the list is missing or empty.
 */
const enterprisePanel =
  (data: Enterprise): Panel =>
  (isShow, onClose) => (
    <SharePanel
      isShow={isShow}
      type="merchant"
      data={data}
      titleString={data.shortName}
      descriptionString={data.intro}
      imgUrl={data.bgUrls?.[0]}
      merchantCode={data.code}
      userId={data.userId}
      bottomArray={CHANNELS.slice(1)}
      onClose={onClose}
      onPressShareSuccess={() => toast('分享成功')}
    />
  )

/**
 * Gets all channels, and repeats the card's identifiers in extraData, where merchantCode goes
 * under the name codeString.
 */
const cardPanel =
  (data: ClerkCard): Panel =>
  (isShow, onClose) => (
    <SharePanel
      isShow={isShow}
      type="clerk"
      data={data}
      extraData={{ id: data.id, userCode: data.userCode, codeString: data.merchantCode }}
      titleString={`您好，我是${data.name}`}
      imgUrl={data.merchantBgUrls?.[0]}
      headImg={data.headimg}
      merchantCode={data.merchantCode}
      userId={data.userId}
      bottomArray={CHANNELS}
      onClose={onClose}
    />
  )

/**
 * Draws the same card data as cardPanel, but CardSharePanel takes no isShow, so a BottomPopup
 * around it handles showing and closing.
 */
const ownCardPanel =
  (data: ClerkCard): Panel =>
  (isShow, close) => (
    <BottomPopup visible={isShow} onClose={close}>
      <CardSharePanel
        id={data.id}
        userId={data.userId}
        userCode={data.userCode}
        codeString={data.merchantCode}
        headImg={data.headimg}
        imgUrl={data.merchantBgUrls?.[0]}
        data={data}
        productList
        onPress={close}
      />
    </BottomPopup>
  )

/**
 * The event's code serves as both productCode and eventCode, and the picture is taken from
 * fileJson through goodsCover.
 */
const goodsPanel =
  (data: GoodsEvent): Panel =>
  (isShow, close) => (
    <BottomPopup visible={isShow} onClose={close}>
      <ProductSharePanel
        data={data}
        titleString={data.title}
        descriptionString={data.description}
        imgUrl={goodsCover(data.fileJson)}
        productCode={data.code}
        eventCode={data.code}
        activityType={data.typeCode}
        userId={data.merchant.userId}
        isMineClerk
        isStaff={1}
        onPress={close}
      />
    </BottomPopup>
  )

/**
 * Already a Panel and not a builder, as it has no data to bind.
 */
const settleInPanel: Panel = (isShow, close) => (
  <BottomPopup visible={isShow} onClose={close}>
    <SettleInShareSheet onPress={close} />
  </BottomPopup>
)

/** Every panel with something real to share. */
export function Sharing() {
  // The function is wrapped in an object because React treats a bare function given to a state
  // setter as an updater: it would call the panel with the old state and store the result.
  const [panel, setPanel] = useState<{ draw: Panel } | null>(null)
  // Kept apart from panel so that closing only turns this false. The panel stays mounted with its
  // data and is told that it is hidden, instead of vanishing from the tree.
  const [isShow, setShow] = useState(false)
  const show = (draw: Panel) => {
    setPanel({ draw })
    setShow(true)
  }
  // Takes the builder first and returns the press handler, so one request serves both cardPanel
  // and ownCardPanel.
  const withCard = (make: (card: ClerkCard) => Panel) => async () => {
    const { success, data } = await clerk_info('7001')
    // A successful answer can still carry '-1' in place of a card, so both are checked before the
    // builder reads any fields.
    if (success && data !== '-1') show(make(data))
  }
  // If the request fails nothing is shown, and the panel last drawn stays hidden as it was.
  const withEnterprise = async () => {
    const { success, data } = await merchantInfo('M1015')
    if (success) show(enterprisePanel(data))
  }
  const withGoods = async () => {
    const { success, data } = await getEventProductInfo('E10016')
    if (success) show(goodsPanel(data))
  }
  // The optional call draws nothing until the first show. After that the same panel is drawn on
  // each render, with isShow deciding whether it is seen.
  return (
    <Sample title="面板">
      <ListCell title="分享企业" onPress={withEnterprise} />
      <ListCell title="分享名片" onPress={withCard(cardPanel)} />
      <ListCell title="名片分享面板" onPress={withCard(ownCardPanel)} />
      <ListCell title="商品分享面板" onPress={withGoods} />
      <ListCell title="邀请入驻" onPress={() => show(settleInPanel)} />
      {panel?.draw(isShow, () => setShow(false))}
    </Sample>
  )
}
