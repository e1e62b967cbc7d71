import { createRef, type Ref } from 'react'
import { Page } from '../component/layout/Page'
import { SearchHeader } from '../component/search/SearchHeader'
import { BaseScreen } from '../shell/BaseScreen'
import { CustomerOrderList } from './list/CustomerOrderList'
import OrderMerchantManagePage from './OrderMerchantManagePage'

export interface SearchListInOrderParams {
  /** Whose orders; the user's by default. */
  type?: 'user' | 'merchant'
}

interface Finder {
  setKeyWord: (text: string) => void
}

/** Finds orders by a word: those of the user, or those of his enterprise. */
export default class SearchListInOrder extends BaseScreen<SearchListInOrderParams, { text: string }> {
  state = { text: '' }
  private list = createRef<Finder>()

  private search = (text: string) => this.list.current?.setKeyWord(text)

  private change = (text: string) => {
    if (this.state.text && !text) this.search('')
    this.setState({ text })
  }

  renderContentView() {
    const { type = 'user' } = this.params
    return (
      <Page
        scroll={false}
        header={
          <SearchHeader
            inputText={this.state.text}
            onChangedContent={this.change}
            search={this.search}
            clear={() => this.change('')}
          />
        }
      >
        {type === 'user' ? (
          <CustomerOrderList ref={this.list as Ref<CustomerOrderList>} screenKey={this.props.route?.key} />
        ) : (
          <OrderMerchantManagePage ref={this.list as Ref<OrderMerchantManagePage>} />
        )}
      </Page>
    )
  }
}
