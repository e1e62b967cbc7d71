import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { BackButton } from '../../component/bars/BackButton'
import { NavBar } from '../../component/bars/NavBar'
import { LoginGate } from '../../component/states/LoginGate'
import { TopTabs } from '../../component/tabs/TopTabs'
import { colors } from '../../component/theme'
import { SearchEntryBar } from './SearchEntryBar'

interface Props<K extends string> extends ComponentProps<typeof TopTabs<K>> {
  /** The placeholder of the search field. */
  hint: string
  onSearch: () => void
}

/** Orders page by page, under a field that searches them. */
export const OrderBook = <K extends string>({ hint, onSearch, ...pages }: Props<K>) => (
  <LoginGate
    view={() => (
      <View style={styles.screen}>
        <NavBar
          leftView={<BackButton />}
          rightView={
            <View style={styles.search}>
              <SearchEntryBar placeHolderText={hint} onPress={onSearch} />
            </View>
          }
        />
        <TopTabs {...pages} />
      </View>
    )}
  />
)

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.page },
  search: { paddingRight: 16 },
})
