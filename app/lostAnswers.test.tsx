import { act, screen } from '@testing-library/react-native'
import { renderScreen } from './core/hooks/renderScreen'
import { d } from './core/state'
import type { User } from './core/types/user'
import SubbranchManeger from './customerData/branches/SubbranchManeger'
import MemberManeger from './customerData/MemberManeger'
import MerchantCardCategorySelectPage from './goods/category/MerchantCardCategorySelectPage'
import MerchantProductCouponSelect from './member/MerchantProductCouponSelect'
import PaymentStepInfo from './merchantCheckin/openOrder/PaymentStepInfo'
import EventOrderPaySuccess from './order/EventOrderPaySuccess'
import ExpressDetail from './order/ExpressDetail'
import PointsDetail from './pages/mainClerk/points/PointsDetail'
import ManagedMerchantSelect from './pages/mainMine/enterprise/delegation/ManagedMerchantSelect'
import MerchantCertificateShow from './pages/mainMine/enterprise/pictures/MerchantCertificateShow'
import RelateEnterpriseList from './team/customers/partner/RelateEnterpriseList'
import { SellList } from './team/sales/SalesCard'

const goods = {
  storeCode: 'M1',
  eventCode: 'E1',
  onshelfCode: 'O1',
  productCode: 'P1',
  properties: '',
  number: 1,
}

const screens = {
  EventOrderPaySuccess: <EventOrderPaySuccess />,
  ExpressDetail: <ExpressDetail expressCode="SF1" />,
  ManagedMerchantSelect: <ManagedMerchantSelect />,
  MemberManeger: <MemberManeger merchantCode="M1" role="2" />,
  MerchantCardCategorySelectPage: (
    <MerchantCardCategorySelectPage merchantCode="M1" eventTypeParams={{ storeCode: 'M1' }} />
  ),
  MerchantCertificateShow: <MerchantCertificateShow code="M1" />,
  MerchantProductCouponSelect: <MerchantProductCouponSelect {...(goods as any)} />,
  PaymentStepInfo: <PaymentStepInfo />,
  PointsDetail: <PointsDetail mainStoreCode="M1" />,
  RelateEnterpriseList: <RelateEnterpriseList />,
  SellList: <SellList data={{ userCode: 'U1' }} onMore={() => {}} />,
  SubbranchManeger: <SubbranchManeger merchantCode="M1" />,
}

test.each(Object.entries(screens))(
  '%s does not call a list empty whose answer was lost',
  async (_, element) => {
    d.user = { id: '1', code: 'U1', merchantCode: 'M1' } as User
    const asked = jest.fn()
    global.fetch = async () => {
      asked()
      throw new TypeError('Network request failed')
    }
    renderScreen(element)
    for (let i = 0; i < 5; i++) await act(async () => {})
    expect(asked).toHaveBeenCalled()
    const texts = screen.queryAllByText(/空空如也|暂无|没有/).map(({ props }) => props.children)
    expect(texts).toEqual([])
  },
)
