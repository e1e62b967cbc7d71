import type { ComponentProps, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { NavBar } from '../../component/bars/NavBar'
import { LoginGate } from '../../component/states/LoginGate'
import { TopTabs } from '../../component/tabs/TopTabs'
import { colors } from '../../component/theme'
import { SearchEntryBar } from './SearchEntryBar'

interface Props<K extends string> extends ComponentProps<typeof TopTabs<K>> {
  back: ReactNode
  /** Stands in the search field. */
  hint: string
  onSearch: () => void
}

/** Orders page by page, under a field that searches them. */
export const OrderBook = <K extends string>({ back, hint, onSearch, ...pages }: Props<K>) => (
  <LoginGate
    view={() => (
      <View style={styles.screen}>
        <NavBar
          leftView={back}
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
