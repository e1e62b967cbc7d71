import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { colors } from '../../component/theme'
import { DotMenuButton } from '../../switch/quick/DotMenuButton'
import { QuickFunctionPopup, type QuickFunctionPopupHandle } from '../../switch/quick/QuickFunctionPopup'
import { AllTagsButton } from './AllTagsButton'
import { NewsFeedScreen } from './NewsFeedScreen'

/** The same posts with the platform's articles among them; as "企业招聘" one of the quick functions. */
export default class HomeMerchantNewsPage extends NewsFeedScreen {
  protected moreQuery = { scope: 'home', includePlatform: true }
  private quick = createRef<QuickFunctionPopupHandle>()

  renderContentView() {
    const { tagCodes, selectTagIndex } = this.state
    const header = (
      <View style={styles.header}>
        <View style={styles.searchRow}>{this.renderSearch(styles.search)}</View>
        {this.renderTags(
          <AllTagsButton
            names={tagCodes.map(tag => tag.name)}
            selected={selectTagIndex}
            onSelect={this.selectTag}
          />,
        )}
      </View>
    )
    return (
      <>
        <Page
          title={this.title}
          back={this.getBackView()}
          right={<DotMenuButton callBack={() => this.quick.current?.showQuick()} />}
          header={header}
          scroll={false}
        >
          {this.renderList('button')}
        </Page>
        <QuickFunctionPopup ref={this.quick} routerType="merchant_recruit" />
      </>
    )
  }
}

const styles = StyleSheet.create({
  header: { backgroundColor: colors.surface },
  searchRow: { flexDirection: 'row', paddingHorizontal: w1(16), paddingVertical: w1(4) },
  search: { flex: 1 },
})
