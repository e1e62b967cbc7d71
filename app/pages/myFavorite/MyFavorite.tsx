import Search from 'lucide-react-native/icons/search'
import { useState } from 'react'
import { BackButton } from '../../component/bars/BackButton'
import { BarButton } from '../../component/bars/BarButton'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { gated } from '../../component/states/LoginGate'
import { colors } from '../../component/theme'
import { openView } from '../../core/routing/open'
import { ColouredHeader } from './ColouredHeader'
import { FavoriteLinks } from './FavoriteLinks'
import { FavoriteList, type FavoriteQuery } from './FavoriteList'
import { FavoriteTabBar } from './FavoriteTabBar'

/** All that the user has collected, by kind. */
export default gated(function MyFavorite() {
  const [query, setQuery] = useState<FavoriteQuery>({ tab: 'all' })
  return (
    <Page
      scroll={false}
      header={
        <ColouredHeader
          title="我的收藏"
          back={<BackButton white />}
          right={
            <BarButton label="搜索收藏" onPress={() => openView('SearchMyFavorite')}>
              <Search size={w1(20)} color={colors.onMain} />
            </BarButton>
          }
        >
          <FavoriteLinks />
          <FavoriteTabBar selected={query.tab} switchTab={tab => tab !== query.tab && setQuery({ tab })} />
        </ColouredHeader>
      }
    >
      <FavoriteList query={query} />
    </Page>
  )
})
