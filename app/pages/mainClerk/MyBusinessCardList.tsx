import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { StatusBarView } from '../../component/bars/StatusBarView'
import { SearchHistoryHeader } from '../../component/tabs/SearchHistoryHeader'
import { TopTabs } from '../../component/tabs/TopTabs'
import { colors } from '../../component/theme'
import { hasPersisionBuy365, isMerchantCheckIn } from '../../core/merchantTypes'
import { merchantCheckInPage } from '../../core/routing/checkin'
import { openView } from '../../core/routing/open'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { AddressBookPage } from './addressBook/AddressBookPage'
import { CardTabMenu } from './CardTabMenu'
import { MyClerkCardsPage } from './myCards/MyClerkCardsPage'

const PAGES = ['我的名片', '通讯录']
const TABS = PAGES.map((name, key) => ({ key, name }))

const buySmartCard = () => {
  if (!d.user) return
  if (!isMerchantCheckIn()) merchantCheckInPage()
  else if (hasPersisionBuy365()) openView('MerchantTypeBuyIntro')
  else toast('当前无法购买智能名片')
}

const renderPage = (key: number) => (key ? <AddressBookPage /> : <MyClerkCardsPage />)

/** The first tab of the business mode: the user's own cards and his address book. */
export default function MyBusinessCardList() {
  const [isMenuOpen, setMenuOpen] = useState(false)
  const toggleMenu = () => setMenuOpen(!isMenuOpen)

  const choose = (name: string, page = 0): void => {
    switch (name) {
      case '浏览记录':
        return openView('BrewHository')
      case '成为合伙人':
        return openView('MerchantClerkSearch')
      case '搜索':
        return openView(page ? 'SearchBusinessCard' : 'SearchListInClerk')
      case '展开更多':
        return toggleMenu()
      case '扫一扫':
        return openView('Scan', { inputType: 1 })
      case '购买智能名片':
        return buySmartCard()
      case '关联企业':
        return openView('RelateMerchantList')
    }
  }

  return (
    <View style={styles.screen}>
      <StatusBarView />
      <TopTabs
        tabs={TABS}
        renderBar={({ selected = 0, onSelect }) => (
          <SearchHistoryHeader
            tabs={PAGES}
            activeTab={selected}
            goToPage={onSelect}
            handle={name => choose(name, selected)}
            isOpen={isMenuOpen}
          />
        )}
        renderPage={renderPage}
      />
      <CardTabMenu isShow={isMenuOpen} onChoose={choose} onClose={toggleMenu} />
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.surface } })
