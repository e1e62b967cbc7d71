import Search from 'lucide-react-native/icons/search'
import { BarButton } from '../../component/bars/BarButton'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { LoginGate } from '../../component/states/LoginGate'
import { colors } from '../../component/theme'
import { BaseScreen } from '../../shell/BaseScreen'
import { ColouredHeader } from './ColouredHeader'
import { FavoriteLinks } from './FavoriteLinks'
import { FavoriteList, type FavoriteTab } from './FavoriteList'
import { FavoriteTabBar } from './FavoriteTabBar'

/** All that the user has collected, by kind. */
export default class MyFavorite extends BaseScreen<object, { tab: FavoriteTab }> {
  state = { tab: 'all' as FavoriteTab }

  private renderPage = () => (
    <Page
      scroll={false}
      header={
        <ColouredHeader
          title="我的收藏"
          back={this.getBackView('bgWhite')}
          right={
            <BarButton label="搜索收藏" onPress={() => this.openView('SearchMyFavorite')}>
              <Search size={w1(20)} color={colors.onMain} />
            </BarButton>
          }
        >
          <FavoriteLinks />
          <FavoriteTabBar selected={this.state.tab} switchTab={tab => this.setState({ tab })} />
        </ColouredHeader>
      }
    >
      <FavoriteList currentTab={this.state.tab} />
    </Page>
  )

  renderContentView() {
    return <LoginGate view={this.renderPage} />
  }
}
