import { BottomPopup } from '../../../component/dialogs/BottomPopup'
import { Page } from '../../../component/layout/Page'
import { CardSharePanel } from '../../../component/shareModule/CardSharePanel'
import type { ClerkCard } from '../../../core/types/card'
import type { RouteName } from '../../../core/types/navigation'
import { getCoverOfShare, getTitleOfShare } from '../cardFacts'
import { CardLayers } from '../layers/CardLayers'
import type { IconEntry } from '../parts/IconRow'
import { PlainCardHeader, PlainCardView } from './PlainCardView'
import type { PlainCard } from './usePlainCard'

interface Props {
  title: string
  plain: PlainCard
  actions: (IconEntry | false)[]
  /** The card of the owner's recruiter. */
  parentClerk?: ClerkCard | null
  /** The value that the phone stores for the cover of a share. */
  switchStatus?: number
  /** In place of loading the card alone, when the user pulls it down. */
  onRefresh?: () => void
  sceneRouteName: RouteName
}

/** A card without a style of its own: contact lines over the enterprise's goods. */
export function PlainCardPage({
  title,
  plain,
  actions,
  parentClerk,
  switchStatus = 0,
  onRefresh,
  sceneRouteName,
}: Props) {
  const { page, card, status, scrolls, records, merchantData, note, setNote } = plain
  const load = () => plain.load()
  const closeShare = () => setNote(null)
  return (
    <>
      <Page title={title} back status={status} onRetry={load} scroll={false}>
        {card && (
          <PlainCardView
            card={card}
            scrolls={scrolls}
            onRefresh={onRefresh ?? load}
            onPressShare={page.shareGoods}
            header={
              <PlainCardHeader
                card={card}
                showsContacts={page.showsContacts}
                records={records}
                parentClerk={parentClerk}
                merchantData={merchantData}
                actions={actions}
              />
            }
          />
        )}
      </Page>
      <CardLayers page={page} sceneRouteName={sceneRouteName} />
      <BottomPopup visible={Boolean(note)} onClose={closeShare}>
        {card && (
          <CardSharePanel
            id={card.id}
            userId={card.userId}
            userCode={card.userCode}
            codeString={card.merchantCode}
            titleString={note?.content || getTitleOfShare(card)}
            imgUrl={getCoverOfShare(card)}
            headImg={card.headimg}
            extendId={note?.id}
            cover={switchStatus}
            data={card}
            onPress={closeShare}
          />
        )}
      </BottomPopup>
    </>
  )
}
