import { ScreenLayer } from '../../../component/dialogs/ScreenLayer'
import { RecruitLayer } from '../../../component/shareModule/RecruitLayer'
import { SharePanel } from '../../../component/shareModule/SharePanel'
import { PastDueRenewPrompt } from '../../../component/states/PastDueRenewPrompt'
import { useModel } from '../../../core/hooks/Model'
import type { RouteName } from '../../../core/types/navigation'
import { goodsCover } from '../../../core/utils/goodsMedia'
import type { CardPage } from '../CardPage'
import { isOwnCard } from '../cardDetailHelpers'
import { getCoverOfShare, recruits } from '../cardFacts'
import { CardGoodsPanel } from '../goods/CardGoodsPanel'
import { CardBottomPopup } from './CardBottomPopup'
import { ExchangeCardSelect } from './ExchangeCardSelect'
import { InviteButton } from './InviteButton'

interface Props {
  page: CardPage
  /** The screen's own route. */
  sceneRouteName: RouteName
}

const CHANNELS = ['微信', '朋友圈', '链接']

/** What lies over a card: the invite button, panels and popups. */
export function CardLayers({ page, sceneRouteName }: Props) {
  const [{ card, panel, share, sharedGoods }] = useModel(page)
  if (!card) return null
  const onClose = page.closePanel
  const { id, userId, userCode, merchantCode } = card
  const layer = { sceneRouteName, onClose }
  return (
    <>
      {page.isOwn && recruits(card) && !page.params.isPreLook && (
        <InviteButton card={card} onPress={page.invite} onHold={page.holdList} />
      )}
      {panel === 'goods' && (
        <CardGoodsPanel
          clerkData={card}
          onClose={onClose}
          sceneRouteName={sceneRouteName}
          onPressShare={page.shareGoods}
        />
      )}
      {panel === 'exchange' && (
        <ScreenLayer {...layer} place="center">
          <ExchangeCardSelect onSelect={page.exchange} onCancel={onClose} />
        </ScreenLayer>
      )}
      <RecruitLayer
        visible={panel === 'invite'}
        onClose={onClose}
        merchantCode={merchantCode}
        role={card.role ?? 0}
        title={[card.merchantName, '诚邀您的加入！'].filter(Boolean).join(',')}
        picture={getCoverOfShare(card)}
      />
      <CardBottomPopup data={card} isShow={panel === 'contact'} onClose={onClose} />
      <PastDueRenewPrompt
        waits
        merchantData={{
          code: merchantCode,
          merchantType: card.merchantType,
          status: Number(card.merchantStatus),
        }}
      />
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
          onClose={onClose}
        />
      )}
      {sharedGoods && (
        <SharePanel
          isShow
          type="shopProduct"
          data={sharedGoods}
          titleString={sharedGoods.title}
          descriptionString={sharedGoods.description}
          imgUrl={goodsCover(sharedGoods.fileJson)}
          eventCode={sharedGoods.code}
          activityType={sharedGoods.typeCode}
          userId={userId}
          merchantCode={merchantCode}
          isMineClerk={isOwnCard(card)}
          isStaff={isOwnCard(card) ? card.role : undefined}
          bottomArray={['海报', ...CHANNELS]}
          onClose={() => page.set({ sharedGoods: null })}
        />
      )}
    </>
  )
}
