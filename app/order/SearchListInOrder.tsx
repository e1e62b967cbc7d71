import { createRef, type Ref } from 'react'
import { StyleSheet, View } from 'react-native'
import { SearchHeader } from '../component/search/SearchHeader'
import { colors } from '../component/theme'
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
      <View style={styles.screen}>
        <SearchHeader
          inputText={this.state.text}
          onChangedContent={this.change}
          search={this.search}
          clear={() => this.change('')}
        />
        {type === 'user' ? (
          <CustomerOrderList ref={this.list as Ref<CustomerOrderList>} screenKey={this.props.route?.key} />
        ) : (
          <OrderMerchantManagePage ref={this.list as Ref<OrderMerchantManagePage>} />
        )}
      </View>
    )
  }
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.page } })
