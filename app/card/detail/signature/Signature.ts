import { Model } from '../../../core/hooks/Model'
import type { Screen } from '../../../core/hooks/useScreen'
import { quickReplyApi } from '../../../core/messenger/quickReplyApi'
import { pagedCache } from '../../../core/pagedCache'
import type { ClerkCard } from '../../../core/types/card'
import { readKept } from '../cardDetailHelpers'
import { getTitleOfShare } from '../cardFacts'
import {
  keepSignature,
  type SignatureNote,
  saveSignature,
  shareSignature,
  signContext,
} from './SignContextController'

export interface SignatureProps {
  data: ClerkCard
  clerkId?: string
  /** The card's owner. */
  userId: string
  /** A signature that replaces the platform's. */
  initDefaultSign?: string
  onNote: (note: SignatureNote) => void
}

interface State {
  content: string
  switchStatus: number
  status: 'loading' | 'content'
}

/** The line that goes with a card when it is shared. */
export class Signature extends Model<State> {
  /** The card's own signature, which stays when the next load fails; "" without one. */
  private known = ''

  constructor(
    private screen: Screen,
    /** The present props of the component that renders the signature. */
    public props: SignatureProps,
  ) {
    super({ content: '', switchStatus: 0, status: 'loading' })
    Object.assign(signContext, { privateContent: '', initPrivateContext: '' })
  }

  load = async (): Promise<void> => {
    const { clerkId, data, initDefaultSign } = this.props
    const loading = quickReplyApi.getLastSignContext(clerkId ?? data.id).then(
      used => initDefaultSign || used?.content || '',
      () => this.known,
    )
    const signature = await this.screen.latest(loading)
    if (signature === null) return
    this.known = signature
    this.set({ content: signature || getTitleOfShare(data), status: 'content' })
  }

  /** The user has changed his templates, so the former signature may be gone. */
  reload = (): Promise<void> => {
    this.known = ''
    return this.load()
  }

  loadCover = async (): Promise<void> => {
    const switchStatus: number | null = await readKept('cover', this.props.data.id)
    if (switchStatus !== null) this.set({ switchStatus })
  }

  /** Takes a template as the signature. */
  choose = ({ content }: { content: string }): void => {
    Object.assign(signContext, { privateContent: content, initPrivateContext: content })
    this.known = content
    this.set({ content: content })
  }

  share = (): Promise<void> => shareSignature(this.props, this.state.content, this.state.switchStatus)

  saveTemplate = (type: 'private' | 'public' = 'private'): Promise<boolean> =>
    saveSignature(this.props.data.id, this.state.content, type)

  /** Keeps the signature for all cards of the user, and saves it as a public template. */
  async keepForAllCards(): Promise<void> {
    const ids = await quickReplyApi.pageClerkListByClerkId().catch(() => null)
    if (!ids) return
    await Promise.allSettled(ids.map(id => keepSignature(id, this.state.content)))
    await this.takeKept()
    await this.saveTemplate('public')
  }

  private async takeKept() {
    const { id } = this.props.data
    const asked = pagedCache.get({ key: '名片对应的默认模版', callBackType: 'obj', id })
    const kept = await asked.catch(() => null)
    if (kept) this.choose({ content: kept.value })
  }
}
