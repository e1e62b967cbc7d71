import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { GradientGround } from '../../../component/layout/GradientGround'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { lookOf } from '../../../core/cards/templates'
import { useListen } from '../../../core/hooks/lifetime'
import { hasNavMainStoreMap } from '../../../core/merchantTypes'
import { msgCenterClerkCount } from '../../../core/messageCenter/msgCenterClerkCount'
import { screenSize } from '../../../core/native/screenSize'
import { openView } from '../../../core/routing/open'
import type { ClerkCard as Card } from '../../../core/types/card'
import type { Enterprise } from '../../../core/types/enterprise'
import { toSource } from '../../../core/utils/mediaAddress'
import { PointsMapCard } from '../../chainMap/PointsMapCard'
import { isOwnEnterprise } from '../cardDetailHelpers'
import { templateOf } from '../cardTemplateColors'
import { CardTitleBar } from '../parts/CardTitleBar'
import { CardActionGrid } from './CardActionGrid'
import { ClerkCard, wearsTemplate } from './ClerkCard'
import type { CardAction } from './cardMenuTitles'
import { ChainFigures, LiveRow, PartnerCountRow } from './headerRows'

/** The lower end of the ground behind a card without a skin. */
const groundEndColor = '#1A2233'

interface Props {
  card: Card
  merchantData: Enterprise | null
  isOwn: boolean
  isPreLook?: boolean
  showsContacts: boolean
  /** The card comes from the platform, not from the cache. */
  isReady: boolean
  follow: boolean
  hasProduct: boolean
  /** Counts the pulls of the page. Each loads the figures and the map of a chain again. */
  pulls: number
  relatedCards: Card[]
  teamSize: number | string
  signature: ReactNode
  onAction: (action: CardAction, options?: object) => void
  /** The user begins or ends a swipe on the action grid. */
  onHold: (isHeld: boolean) => void
  onEnter: () => void
  onBack: () => void
  onMore: (() => void) | false
}

export function WorkCardHeader({
  card,
  merchantData,
  isReady,
  hasProduct,
  pulls,
  teamSize,
  signature,
  onAction,
  onHold,
  onEnter,
  onBack,
  onMore,
  ...face
}: Props) {
  const template = templateOf(card)
  const [applyCount, setApplyCount] = useState(msgCenterClerkCount.getClerkApplyCount)
  useListen('msgCenter_clerkApplyCount', setApplyCount)
  const isChain = hasNavMainStoreMap(card.merchantType)
  const chainCode = card.merchantType === 'mainStore' ? card.merchantCode : card.mainMerchantCode
  const showsPartners = isReady && !isChain && !['365', '365store'].includes(card.merchantType ?? '')
  const openMap = () => {
    const { lng, lat, addr, name } = merchantData ?? {}
    if (merchantData) openView('LocationFullScreen', { location: { lng, lat, addr, name } })
  }
  return (
    <>
      <View style={styles.ground}>
        {wearsTemplate(card) && card.bgskinUrl ? (
          <NetImage source={toSource(card.bgskinUrl)} width={screenSize().width} height={w1(250)} />
        ) : (
          <GradientGround from={lookOf().to} to={groundEndColor} />
        )}
      </View>
      <CardTitleBar white name={card.merchantName || '商务名片'} onBack={onBack} showList={onMore} />
      <ClerkCard
        {...face}
        clerkData={card}
        onMap={openMap}
        onEnter={onEnter}
        onCollect={() => onAction('收藏名片')}
      />
      <CardActionGrid
        isOwn={face.isOwn}
        clerkInfo={card}
        hasProduct={hasProduct}
        clerkApplyCount={isOwnEnterprise(card) ? applyCount : 0}
        handle={onAction}
        onPressIn={() => onHold(true)}
        onPressOut={() => onHold(false)}
      />
      {showsPartners && <PartnerCountRow template={template} teamSize={teamSize} live={card.live ?? 0} />}
      {isReady && isChain && chainCode && <ChainFigures template={template} code={chainCode} pulls={pulls} />}
      {card.live === 1 && (
        <LiveRow
          merchantHead={card.merchantHeadimg}
          isJoined={showsPartners}
          onPress={() => onAction('直播间')}
        />
      )}
      {isReady && signature}
      {isReady && isChain && chainCode && (
        <PointsMapCard
          code={chainCode}
          pulls={pulls}
          navOperatingPoint={options => onAction('智控地图', options)}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  ground: { position: 'absolute', top: 0, left: 0, right: 0, height: w1(250) },
})
