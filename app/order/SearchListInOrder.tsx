import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { SearchHeader } from '../component/SearchHeader'
import { colors } from '../component/theme'
import { BaseScreen } from '../shell/BaseScreen'
import { CustomerOrderList } from './list/CustomerOrderList'

/** Finds orders of the user by a word. */
export default class SearchListInOrder extends BaseScreen<object, { text: string }> {
  state = { text: '' }
  private list = createRef<CustomerOrderList>()

  private search = (text: string) => this.list.current?.setKeyWord(text)

  private change = (text: string) => {
    if (this.state.text && !text) this.search('')
    this.setState({ text })
  }

  renderContentView() {
    return (
      <View style={styles.screen}>
        <SearchHeader
          inputText={this.state.text}
          onChangedContent={this.change}
          search={this.search}
          clear={() => this.change('')}
        />
        <CustomerOrderList ref={this.list} screenKey={this.props.route?.key} />
      </View>
    )
  }
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.page } })
