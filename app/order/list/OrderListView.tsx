import { createRef, type ReactElement } from 'react'
import { View } from 'react-native'
import { LoadMoreFooter, type LoadMoreFooterHandle } from '../../component/lists/LoadMoreFooter'
import { w1 } from '../../component/screenScale'
import { EmptyView } from '../../component/states/EmptyView'
import { emptyTypes } from '../../component/states/emptyTypes'
import type { Failure, Page, Success } from '../../core/call'
import { messageReq } from '../../core/messageCenter/msgTipsCenter'
import { toast } from '../../core/toast'
import type { BatchOrder } from '../../core/types/order'
import { EmptyArea } from '../../large_list/EmptyArea'
import { LongList } from '../../large_list/LongList'
import { Pager } from '../../large_list/Pager'
import type { Loaded, Paging } from '../../large_list/paging'
import { BaseScreen } from '../../shell/BaseScreen'
import { OrderSkeleton } from './OrderSkeleton'

/** One page that the list needs. Its host asks the service and lets that answer here. */
export interface OrderPageRequest {
  pageIndex: number
  pageLimit: number
  loadSuccess: Success<Page<BatchOrder> | null>
  loadError: Failure
}

export interface OrderListProps {
  loadApiFunc: (request: OrderPageRequest) => void
  renderItem: (order: BatchOrder, index: number) => ReactElement | null
  ListHeaderComponent?: ReactElement
  /** Before the list reloads because the user has pulled it. */
  _onRefresh?: () => void
  /** Told whenever other orders are on show. */
  onOrders?: (orders: readonly BatchOrder[]) => void
  /** Orders of a page. */
  pageLimit: number
  /** When a further page fails, the platform's reason stays out of the message. */
  isBrief?: boolean
}

interface State {
  paging: Paging<BatchOrder>
  pulled: boolean
}

/** The paged list under all lists of orders. It follows the changes of orders. */
export class OrderListView extends BaseScreen<object, State, OrderListProps> {
  static defaultProps = { pageLimit: 8 }
  private footer = createRef<LoadMoreFooterHandle>()
  /** Pages that the next load asks for at once. */
  private pages = 1
  private pager = new Pager<BatchOrder>(
    page => this.load(page),
    paging => this.setState({ paging }),
  )
  state: State = { paging: this.pager.paging, pulled: false }

  componentDidMount() {
    this.listen('taskMerchantManage', this.follow)
    this.reLoad()
  }

  componentDidUpdate(_: OrderListProps, before: State) {
    const { running, ended, items } = this.state.paging
    if (items !== before.paging.items) this.props.onOrders?.(items)
    this.footer.current?.setLoadding(running === 'more')
    this.footer.current?.setEnd(ended)
  }

  /** Starts over from the first page; `clear` takes the present orders away for those of another query. */
  reLoad = async (clear = false): Promise<void> => {
    messageReq()
    this.pages = 1
    await this.pager.refresh(clear)
  }

  getData = (): readonly BatchOrder[] => this.pager.paging.items

  setListData = (orders: readonly BatchOrder[]): void => this.pager.setItems(orders)

  /** Orders have changed: those on show come anew, and the list stays where it is. */
  private follow = () => {
    const { pageLimit } = this.props
    this.pages = Math.max(1, Math.ceil(this.getData().length / pageLimit))
    this.pager.refresh()
  }

  private refresh = async () => {
    this.props._onRefresh?.()
    this.setState({ pulled: true })
    await this.reLoad()
    this.setState({ pulled: false })
  }

  private more = () => {
    this.pages = 1
    this.pager.more()
  }

  private load = (pageIndex: number) => {
    const { loadApiFunc, pageLimit, isBrief } = this.props
    const { pages } = this
    return new Promise<Loaded<BatchOrder> | null>(done => {
      loadApiFunc({
        pageIndex,
        pageLimit: pageLimit * pages,
        loadSuccess: (_status, _code, _message, data) =>
          done({ rows: data?.list ?? [], last: !data || data.index >= data.page, pages }),
        loadError: (_status, _code, message) => {
          toast(`获取订单列表失败！${isBrief && pageIndex > 1 ? '' : (message ?? '')}`)
          done(null)
        },
      })
    })
  }

  render() {
    const { renderItem, ListHeaderComponent } = this.props
    const { paging, pulled } = this.state
    return (
      <LongList
        items={paging.items}
        drawItem={renderItem}
        keyExtractor={({ id, modifiedTime }) => `${id}-${modifiedTime}`}
        header={
          <>
            {ListHeaderComponent}
            <View style={{ height: w1(10) }} />
          </>
        }
        empty={
          <EmptyArea
            paging={paging}
            skeleton={() => <OrderSkeleton />}
            renderEmpty={() => <EmptyView emptyType={emptyTypes.EMPTY_ORDER} />}
            onRetry={this.reLoad}
          />
        }
        footer={paging.items.length > 0 ? <LoadMoreFooter ref={this.footer} callback={this.more} /> : null}
        refreshing={pulled}
        onRefresh={this.refresh}
        onEndNear={this.more}
      />
    )
  }
}
