import { ScreenLayer } from '../../../component/dialogs/ScreenLayer'
import { RecruitLayer } from '../../../component/shareModule/RecruitLayer'
import { SharePanel } from '../../../component/shareModule/SharePanel'
import type { ClerkCard } from '../../../core/types/card'
import type { GoodsEvent } from '../../../core/types/goods'
import { goodsCover } from '../../../core/utils/goodsMedia'
import { isOwnCard, isOwnEnterprise } from '../cardDetailHelpers'
import { getCoverOfShare } from '../cardFacts'
import { CardGoodsPanel } from '../goods/CardGoodsPanel'
import { CardBottomPopup } from './CardBottomPopup'
import { ExchangeCardSelect } from './ExchangeCardSelect'
import { TemplateUpgradePopup } from './TemplateUpgradePopup'

export type Panel = 'contact' | 'share' | 'invite' | 'exchange' | 'goods' | 'menu' | 'message'

export interface CardShare {
  title: string
  picture: string
  /** The share item that holds the title. */
  noteId?: string | null
  switchStatus?: number
  withPoster?: boolean
}

interface Props {
  card: ClerkCard
  sceneRouteName?: string
  panel: Panel | null
  share: CardShare | null
  shareProductData: GoodsEvent | null
  popContent: string
  isOfficial?: boolean
  onShareGoods: (goods: GoodsEvent) => void
  onGoodsShared: () => void
  onExchange: (own: ClerkCard) => void
  onClose: () => void
}

const CHANNELS = ['微信', '朋友圈', '链接']

export function CardLayers({
  card,
  sceneRouteName,
  panel,
  share,
  shareProductData,
  popContent,
  isOfficial,
  onShareGoods,
  onGoodsShared,
  onExchange,
  onClose,
}: Props) {
  const { id, userId, userCode, merchantCode } = card
  const layer = { sceneRouteName, onClose }
  return (
    <>
      {panel === 'goods' && (
        <CardGoodsPanel
          clerkData={card}
          callback={onClose}
          sceneRouteName={sceneRouteName}
          onPressShare={onShareGoods}
        />
      )}
      {panel === 'exchange' && (
        <ScreenLayer {...layer} place="center">
          <ExchangeCardSelect onSelect={onExchange} onCancel={onClose} />
        </ScreenLayer>
      )}
      <RecruitLayer
        visible={panel === 'invite'}
        onClose={onClose}
        merchantCode={merchantCode}
        role={card.role}
        title={`${card.merchantName},诚邀您的加入！`}
        picture={getCoverOfShare(card)}
      />
      <CardBottomPopup data={card} isShow={panel === 'contact'} onClose={onClose} />
      {share && (
        <SharePanel
          isShow={panel === 'share'}
          isAlone
          type="clerk"
          titleString={share.title}
          imgUrl={share.picture}
          headImg={card.headimg || share.picture}
          userId={userId}
          data={card}
          merchantCode={merchantCode}
          bottomArray={['名片商城', ...CHANNELS, ...(share.withPoster ? ['海报'] : [])]}
          extraData={{
            id,
            extendId: share.noteId ?? null,
            userCode,
            cover: share.switchStatus ?? 0,
            dataList: card,
            codeString: merchantCode || null,
            customMessage: share.title,
          }}
          cancle={onClose}
        />
      )}
      {shareProductData && (
        <SharePanel
          isShow
          type="shopProduct"
          data={shareProductData}
          titleString={shareProductData.title}
          descriptionString={shareProductData.description}
          imgUrl={goodsCover(shareProductData.fileJson)}
          eventCode={shareProductData.code}
          activityType={shareProductData.typeCode}
          userId={userId}
          merchantCode={merchantCode}
          isMineClerk={isOwnCard(card)}
          bottomArray={['海报', ...CHANNELS]}
          cancle={onGoodsShared}
        />
      )}
      <TemplateUpgradePopup
        isShow={Boolean(popContent)}
        content={popContent}
        isMine={isOwnEnterprise(card)}
        isOfficial={isOfficial}
        onClick={onClose}
      />
    </>
  )
}
