import SquarePen from 'lucide-react-native/icons/square-pen'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { clerkStatus } from '../../../core/cards/clerkStatus'
import { quickReplyApi } from '../../../core/messenger/quickReplyApi'
import { IndexedDB } from '../../../core/pagedCache'
import type { ClerkCard } from '../../../core/types/card'
import type { ScreenProps } from '../../../shell/BaseScreen'
import { BaseScreen } from '../../../shell/BaseScreen'
import { isOwnCard, readKept } from '../cardDetailHelpers'
import { getTitleOfShare } from '../cardFacts'
import {
  keepSignature,
  type SignatureNote,
  saveSignature,
  shareSignature,
  signContext,
} from './SignContextController'

interface Props {
  data: ClerkCard
  clerkId?: string
  /** The card's owner. */
  userId: string
  /** Shown in place of the platform's signature. */
  initDefaultSign?: string
  isPreLook?: boolean
  addNoteCallBack: (note: SignatureNote) => void
  /** Runs before the list of templates opens. */
  removeEventListoenner?: () => void
}

interface State {
  privatecontent: string
  initPrivateContext: string
  switchStatus: number
  status: 'loading' | 'content'
}

/** The line that goes with the card when it is shared. Its owner chooses it from his templates. */
export class CardSignatureEditor extends BaseScreen<object, State, Props> {
  state: State = { privatecontent: '', initPrivateContext: '', switchStatus: 0, status: 'loading' }

  constructor(props: ScreenProps<object> & Props) {
    super(props)
    Object.assign(signContext, { privateContent: '', initPrivateContext: '' })
  }

  componentDidMount() {
    this.apiGetSignContext()
    this.listen('listenSignContext', this.apiGetSignContext)
    readKept('cover', this.props.data.id).then(this.loadCover)
  }

  componentDidUpdate({ data }: Props) {
    // The default signature is made of the card's names.
    if (getTitleOfShare(data) !== getTitleOfShare(this.props.data)) this.apiGetSignContext()
  }

  private loadCover = (switchStatus: number | null) =>
    switchStatus !== null && this.setState({ switchStatus })

  private apiGetSignContext = async () => {
    const { clerkId, data, initDefaultSign } = this.props
    const loading = quickReplyApi.getLastSignContext(clerkId ?? data.id).then(
      used => initDefaultSign || used?.content || '',
      () => '',
    )
    const signature = await this.latest(loading)
    if (signature !== null)
      this.setState({ privatecontent: signature || getTitleOfShare(data), status: 'content' })
  }

  private selectNodeModel = ({ content }: { content: string }) => {
    Object.assign(signContext, { privateContent: content, initPrivateContext: content })
    this.setState({ privatecontent: content, initPrivateContext: content })
  }

  submitBlessing = (): Promise<void> =>
    shareSignature(this.props, this.state.privatecontent, this.state.switchStatus)

  submitClerkNote = (type: 'private' | 'public' = 'private'): Promise<boolean> =>
    saveSignature(this.props.data.id, this.state.privatecontent, type)

  cancelBack = (): Promise<boolean> => this.submitClerkNote('private')

  /** Keeps the signature for all cards of the user, and saves it as a public template. */
  async confirmDel(): Promise<void> {
    const ids = await this.getClerkListFilterId()
    if (!ids) return
    await this.synSignContextToGlob(ids)
    await this.getStoreTempText()
    await this.submitClerkNote('public')
  }

  private getClerkListFilterId = () => quickReplyApi.pageClerkListByClerkId().catch(() => null)

  private synSignContextToGlob = (ids: string[]) =>
    Promise.allSettled(ids.map(id => keepSignature(id, this.state.privatecontent)))

  private async getStoreTempText() {
    const kept = await IndexedDB.get({
      key: '名片对应的默认模版',
      callBackType: 'obj',
      id: this.props.data.id,
    }).catch(() => null)
    if (kept) this.selectNodeModel({ content: kept.value })
  }

  private openTemplates = () => {
    const { data, removeEventListoenner } = this.props
    removeEventListoenner?.()
    this.openView('MerchantClertNoteList', {
      callback: this.selectNodeModel,
      clerkId: data.id,
      clerkData: data,
    })
  }

  renderContentView() {
    const { data, isPreLook } = this.props
    if (!clerkStatus(data).accept) return null
    const isShowMine = isOwnCard(data) && !isPreLook
    return (
      <Press onPress={isShowMine ? this.openTemplates : null} style={styles.block}>
        <View style={styles.head}>
          <AppText style={type.strong}>名片签名</AppText>
          {isShowMine && <SquarePen size={w1(16)} color={colors.muted} />}
        </View>
        {this.state.status === 'loading' ? (
          <ActivityIndicator size="small" color={colors.hint} />
        ) : (
          <AppText style={[type.body, { color: colors.text }]}>{this.state.privatecontent}</AppText>
        )}
      </Press>
    )
  }
}

const styles = StyleSheet.create({
  block: {
    gap: w1(6),
    marginHorizontal: w1(15),
    marginBottom: w1(12),
    padding: w1(16),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
})
