import { BackButton } from '../../component/bars/BackButton'
import { NavBar } from '../../component/bars/NavBar'
import { gated } from '../../component/states/LoginGate'
import { TopTabBar } from '../../component/tabs/TopTabBar'
import { TopTabs } from '../../component/tabs/TopTabs'
import CorporateAccountInformation from '../openOrder/CorporateAccountInformation'
import ProtocolSign from './ProtocolSign'

const TABS = [
  { key: 'agreements', name: '协议列表' },
  { key: 'account', name: '对公账号' },
]

/** The agreement centre. */
export default gated(function PersonalProtocolSign() {
  return (
    <TopTabs
      tabs={TABS}
      renderBar={selection => (
        <NavBar leftView={<BackButton />} titleView={<TopTabBar {...selection} align="center" />} />
      )}
      renderPage={key => (key === 'agreements' ? <ProtocolSign /> : <CorporateAccountInformation isSubTab />)}
    />
  )
})
