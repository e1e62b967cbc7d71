import { Page } from '../../../component/layout/Page'
import { EmptyView } from '../../../component/states/EmptyView'
import { d } from '../../../core/state'
import { EmptyArea } from '../../../large_list/EmptyArea'
import { Pager } from '../../../large_list/Pager'
import type { Paging } from '../../../large_list/paging'
import { BaseScreen } from '../../../shell/BaseScreen'
import { allRowsOf, api } from '../api'
import type { CollectedCard } from '../calls'
import { CardRow } from '../parts/CardRow'
import { LetterList } from '../parts/LetterList'
import { MemberMenu } from '../parts/MemberMenu'
import { openCard } from '../parts/openCard'

interface State {
  paging: Paging<CollectedCard>
  menuOf: CollectedCard | null
}

const nameOf = ({ clerk }: CollectedCard) => clerk?.name

const openCollected = ({ clerk, merchant }: CollectedCard) => {
  if (!clerk) return
  const { id, merchantCode, userId, styleType } = clerk
  if (userId === d.user?.id)
    openCard(clerk, merchant?.bgUrls?.length ? { merchantBgUrls: merchant.bgUrls } : {})
  else openCard({ merchantCode }, { id, styleType, allowUnfollow: true, isMind: false })
}

/** The collected cards by the first letters of their holders. */
export default class MerchantClerkFavorite extends BaseScreen<object, State> {
  private pager = new Pager<CollectedCard>(
    async () => allRowsOf(await api.clerk_favorite_list()),
    paging => this.setState({ paging }),
  )

  state: State = { paging: this.pager.paging, menuOf: null }

  componentDidMount() {
    this.listen('cardCollectionSuccess', this.load)
    this.load()
  }

  private load = () => this.pager.refresh()

  private renderItem = (record: CollectedCard) =>
    record.clerk && (
      <CardRow
        card={record.clerk}
        onPress={() => openCollected(record)}
        onMore={() => this.setState({ menuOf: record })}
      />
    )

  renderContentView() {
    const { paging, menuOf } = this.state
    return (
      <Page title="名片收藏" back={this.getBackView()} scroll={false}>
        {paging.items.length ? (
          <LetterList
            items={paging.items}
            nameOf={nameOf}
            renderItem={this.renderItem}
            onRefresh={this.load}
          />
        ) : (
          <EmptyArea
            paging={paging}
            onRetry={this.load}
            renderEmpty={() => (
              <EmptyView picture="card" noticeString="您的名片收藏空空如也" callBack={this.load} />
            )}
          />
        )}
        <MemberMenu
          card={menuOf?.clerk ?? null}
          onOpenCard={() => menuOf && openCollected(menuOf)}
          onClose={() => this.setState({ menuOf: null })}
        />
      </Page>
    )
  }
}
