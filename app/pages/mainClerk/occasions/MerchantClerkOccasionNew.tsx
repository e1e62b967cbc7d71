import { hasEnterprise } from '../../../card/detail/cardFacts'
import { OwnCardChooser } from '../../../card/detail/parts/OwnCardChooser'
import { BigButton } from '../../../component/buttons/BigButton'
import { Page, PageFoot } from '../../../component/layout/Page'
import { LoginGate } from '../../../component/states/LoginGate'
import { emit } from '../../../core/events'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { ClerkCard } from '../../../core/types/card'
import { timeChangeDateNoTicket } from '../../../core/utils/dates'
import { Pager } from '../../../large_list/Pager'
import type { Paging } from '../../../large_list/paging'
import { BaseScreen } from '../../../shell/BaseScreen'
import { api } from '../api'
import { LONGEST_OCCASION_NAME } from '../calls'
import { Heading, NameInput } from './NameInput'
import { ownCardPages } from './ownCardPages'

interface State {
  paging: Paging<ClerkCard>
  name: string
  chosenId: string | null
  isSending: boolean
}

const loadCards = ownCardPages(2, card => card.status === 1 && hasEnterprise(card))

export default class MerchantClerkOccasionNew extends BaseScreen<object, State> {
  private pager = new Pager(loadCards, paging => this.setState({ paging }))

  state: State = {
    paging: this.pager.paging,
    name: timeChangeDateNoTicket(Date.now()),
    chosenId: null,
    isSending: false,
  }

  componentDidMount() {
    for (const event of ['ClerkListReload', 'MerchantClerkEdit', 'onLoginSuccess'] as const)
      this.listen(event, this.reload)
    this.reload()
  }

  private reload = () => d.user && this.pager.refresh()

  private create = async () => {
    const { name, paging, chosenId, isSending } = this.state
    if (!name) return toast('请填写场合名称')
    if (!paging.items.length) return toast('请创建并选择名片')
    const card = paging.items.find(one => one.id === chosenId)
    if (!card?.headimg || isSending) return
    this.setState({ isSending: true })
    const answer = await api.clerk_situation_add({
      userId: d.user?.id,
      groupName: name,
      clerkId: card.id,
      headimg: card.headimg,
    })
    this.setState({ isSending: false })
    if (!answer.success) return toast('创建场合失败')
    toast('创建场合成功')
    emit('MerchantOccasionNew')
    // The invitation takes this screen's place, so that no way back leads to the form.
    this.whenOnTop(() =>
      this.changeView('MerchantClerkOccasionQrcode', { id: answer.data, occasionName: name }),
    )
  }

  private renderPage = () => {
    const { paging, name, chosenId, isSending } = this.state
    return (
      <Page
        title="新建场合"
        back={this.getBackView()}
        scroll={false}
        status={isSending ? 'loading' : 'content'}
        foot={
          <PageFoot>
            <BigButton label="完成创建" onPress={this.create} />
          </PageFoot>
        }
      >
        <Heading>场合名称</Heading>
        <NameInput
          value={name}
          placeholder="请输入"
          maxLength={LONGEST_OCCASION_NAME}
          onChangeText={text => this.setState({ name: text })}
        />
        <Heading>选择名片</Heading>
        <OwnCardChooser
          isLarge
          pager={this.pager}
          paging={paging}
          isChosen={card => card.id === chosenId}
          onChoose={card => this.setState({ chosenId: card.id })}
        />
      </Page>
    )
  }

  renderContentView() {
    return <LoginGate view={this.renderPage} />
  }
}
