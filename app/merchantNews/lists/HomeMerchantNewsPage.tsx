import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { SearchField } from '../../component/search/SearchField'
import { TagChipBar } from '../../component/tabs/TagChips'
import { colors } from '../../component/theme'
import { DotMenuButton } from '../../switch/quick/DotMenuButton'
import { QuickFunctionPopup, type QuickFunctionPopupHandle } from '../../switch/quick/QuickFunctionPopup'
import { NewsList } from '../newItem/NewsList'
import { AllTagsButton } from './AllTagsButton'
import { type NewsFeedParams, useNewsFeed } from './useNewsFeed'

const HOME_QUERY = { scope: 'home', includePlatform: true }

/** The posts of all enterprises and the platform's articles. With the type `recruit` it lists job offers (企业招聘). */
export default function HomeMerchantNewsPage(params: NewsFeedParams) {
  const { title, search, tags, list } = useNewsFeed(params, HOME_QUERY)
  const quick = useRef<QuickFunctionPopupHandle>(null)
  const header = (
    <View style={styles.header}>
      <View style={styles.searchRow}>
        <SearchField {...search} style={styles.search} />
      </View>
      <TagChipBar
        {...tags}
        end={
          tags.chips.length > 0 && (
            <AllTagsButton
              names={tags.chips.map(({ name }) => name)}
              selected={tags.selected}
              onSelect={tags.onSelect}
            />
          )
        }
      />
    </View>
  )
  return (
    <>
      <Page
        back
        title={title}
        right={<DotMenuButton callBack={() => quick.current?.showQuick()} />}
        header={header}
        scroll={false}
      >
        <NewsList {...list} footer="button" />
      </Page>
      <QuickFunctionPopup ref={quick} routerType="merchant_recruit" />
    </>
  )
}

const styles = StyleSheet.create({
  header: { backgroundColor: colors.surface },
  searchRow: { flexDirection: 'row', paddingHorizontal: w1(16), paddingVertical: w1(4) },
  search: { flex: 1 },
})
