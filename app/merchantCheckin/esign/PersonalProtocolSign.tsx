import { NavBar } from '../../component/bars/NavBar'
import { TopTabBar } from '../../component/tabs/TopTabBar'
import { TopTabs } from '../../component/tabs/TopTabs'
import { GatedScreen } from '../../shell/GatedScreen'
import CorporateAccountInformation from '../openOrder/CorporateAccountInformation'
import ProtocolSign from './ProtocolSign'

const TABS = [
  { key: 'agreements', name: '协议列表' },
  { key: 'account', name: '对公账号' },
]

/** The agreement centre. */
export default class PersonalProtocolSign extends GatedScreen {
  renderContentView() {
    return (
      <TopTabs
        tabs={TABS}
        renderBar={selection => (
          <NavBar leftView={this.getBackView()} titleView={<TopTabBar {...selection} align="center" />} />
        )}
        renderPage={key =>
          key === 'agreements' ? <ProtocolSign /> : <CorporateAccountInformation isSubTab />
        }
      />
    )
  }
}
