import { StyleSheet, View } from 'react-native'
import { BackButton } from '../../component/bars/BackButton'
import { StatusBarView } from '../../component/bars/StatusBarView'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { SearchField } from '../../component/search/SearchField'
import { TagChipBar } from '../../component/tabs/TagChips'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { NewsList } from '../newItem/NewsList'
import { type NewsFeedParams, useNewsFeed } from './useNewsFeed'

/** The posts of all enterprises. */
export default function MerchantDynamicPage(params: NewsFeedParams) {
  const { title, search, tags, list } = useNewsFeed(params)
  const header = (
    <View style={styles.header}>
      <StatusBarView />
      <View style={styles.bar}>
        <BackButton />
        <AppText style={type.title}>{title}</AppText>
        <SearchField {...search} style={styles.search} />
      </View>
      <TagChipBar {...tags} />
    </View>
  )
  return (
    <Page header={header} scroll={false}>
      <NewsList {...list} footer="text" />
    </Page>
  )
}

const styles = StyleSheet.create({
  header: { backgroundColor: colors.surface },
  bar: { height: 44, flexDirection: 'row', alignItems: 'center' },
  search: { flex: 1, marginLeft: w1(12), marginRight: w1(16) },
})
