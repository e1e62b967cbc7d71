import { StyleSheet, View } from 'react-native'
import { StatusBarView } from '../../component/bars/StatusBarView'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { NewsFeedScreen } from './NewsFeedScreen'

/** The posts of all enterprises. */
export default class MerchantDynamicPage extends NewsFeedScreen {
  renderContentView() {
    const header = (
      <View style={styles.header}>
        <StatusBarView />
        <View style={styles.bar}>
          {this.getBackView()}
          <AppText style={type.title}>{this.title}</AppText>
          {this.renderSearch(styles.search)}
        </View>
        {this.renderTags()}
      </View>
    )
    return (
      <Page header={header} scroll={false}>
        {this.renderList('text')}
      </Page>
    )
  }
}

const styles = StyleSheet.create({
  header: { backgroundColor: colors.surface },
  bar: { height: 44, flexDirection: 'row', alignItems: 'center' },
  search: { flex: 1, marginLeft: w1(12), marginRight: w1(16) },
})
