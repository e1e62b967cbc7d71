import type { ReactNode } from 'react'
import { BottomPopup } from '../../../component/dialogs/BottomPopup'
import { Page } from '../../../component/layout/Page'
import { CardSharePanel } from '../../../component/shareModule/CardSharePanel'
import type { CardVisitor } from '../../../core/calls/cardHolder'
import type { PhoneContact } from '../../../core/native/types'
import type { ClerkCard } from '../../../core/types/card'
import type { Enterprise } from '../../../core/types/enterprise'
import { CardScreen, type CardState, cardState } from '../CardScreen'
import { cardService } from '../cardApi'
import { mayShare } from '../cardDetailHelpers'
import { companyOf, getCoverOfShare, getTitleOfShare, hasEnterprise } from '../cardFacts'
import { haveContact } from '../contacts/contactMatching'
import { AddMail, getAllContact, RATIONALE } from '../contacts/saveContact'
import type { PlainCardParams } from '../params'
import type { IconEntry } from '../parts/IconRow'
import { PlainCardHeader, PlainCardView } from './PlainCardView'

export interface PlainState extends CardState {
  records: CardVisitor[]
  parentClerk: ClerkCard | null
  /** The card's enterprise. */
  merchantData?: Enterprise
  allContact: PhoneContact[]
  /** What is being shared: the card, with a message or without. */
  note: { id: string | null; content: string } | null
  switchStatus: number
}

/** A card without a style of its own: contact lines over the enterprise's goods. */
export abstract class PlainCardScreen extends CardScreen<PlainState, PlainCardParams> {
  state: PlainState = {
    ...cardState,
    records: [],
    parentClerk: null,
    allContact: [],
    note: null,
    switchStatus: 0,
  }
  protected abstract title: string
  protected abstract get actions(): (IconEntry | false)[]
  /** Runs once, when the fresh card has arrived. */
  protected abstract opened(card: ClerkCard): void
  private hasOpened = false

  private get given(): Partial<ClerkCard> | undefined {
    const { Occasiondata, data } = this.params
    return Occasiondata?.clerk ?? data?.clerk ?? data
  }

  /** A browsing row has an `id` of its own, so `clerkId` comes first. */
  protected get cardId(): string {
    return this.given?.clerkId ?? this.given?.id ?? this.params.clerkId ?? ''
  }

  componentDidMount() {
    const { Occasiondata, data } = this.params
    this.setState({ follow: Boolean(Occasiondata?.follow ?? data?.follow) })
    this.listen('MerchantClerkEdit', this.refresh)
    this.refresh()
  }

  private refresh = async () => {
    const card = await this.loadCard()
    if (!card) return
    if (!this.hasOpened) this.opened(card)
    this.hasOpened = true
    if (hasEnterprise(card)) this.loadEnterprise(card)
    const { success, data } = await cardService.clerk_brow_records(card.id)
    if (success) this.setState({ records: data })
  }

  private async loadEnterprise({ merchantCode }: ClerkCard) {
    const answer = await this.latest(cardService.merchantInfo(merchantCode), 'enterprise')
    if (answer?.success) this.setState({ merchantData: answer.data })
  }

  protected get person() {
    return { ...this.card, company: companyOf(this.card) }
  }

  protected get isContact() {
    return haveContact(this.state.allContact, this.card)
  }

  protected readContacts = async () => this.setState({ allContact: await getAllContact() })

  protected btnDeposit = async () => {
    if (!this.mayContact()) return
    await AddMail(this.person, RATIONALE)
    if (this.isMind || this.state.allContact.length) this.readContacts()
  }

  protected share = () =>
    this.mayContact() && mayShare(this.card) && this.setState({ note: { id: null, content: '' } })

  protected renderMessagePanel(): ReactNode {
    return null
  }

  private renderShare() {
    const { card, note, switchStatus } = this.state
    const close = () => this.setState({ note: null })
    return (
      <BottomPopup visible={Boolean(note)} onClose={close}>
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
            onPress={close}
          />
        )}
      </BottomPopup>
    )
  }

  renderContentView() {
    const { card, status, records, parentClerk, merchantData, scrolls } = this.state
    return (
      <>
        <Page
          title={this.title}
          back={this.getBackView()}
          status={status}
          onRetry={this.refresh}
          scroll={false}
        >
          {card && (
            <PlainCardView
              card={card}
              scrolls={scrolls}
              onPressShare={this.shareGoods}
              header={
                <PlainCardHeader
                  card={card}
                  showsContacts={this.isShowWxPhone}
                  records={records}
                  parentClerk={parentClerk}
                  merchantData={merchantData}
                  actions={this.actions}
                />
              }
            />
          )}
        </Page>
        {this.renderLayers()}
        {this.renderMessagePanel()}
        {this.renderShare()}
      </>
    )
  }
}
