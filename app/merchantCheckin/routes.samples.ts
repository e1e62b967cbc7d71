import type { Demo, Samples } from '../../e2e/routes/samples'
import { esignCalls } from '../core/calls/esign'
import { merchantPayCalls } from '../core/calls/merchantPay'
import type { MerchantCheckinRoutes } from './routes'

const APPLICANT = { user: '1001', mode: 'SHOPPING' } as const
const HALF_PAID = { user: '1007', mode: 'SHOPPING' } as const
const SIGNER = '2002'

const agreement = async ({ ask }: Demo, place: number) =>
  (await ask(esignCalls, 'getAgreementList', {}, SIGNER))[place]

export default {
  user: '2003',
  mode: 'BUSINESS',
  routes: {
    MerchantCheckinSelect: APPLICANT,
    MerchantEnter: APPLICANT,
    CheckinMerchantTypeDetail: {
      params: async ({ ask }) => ({
        data: { merchantType: (await ask(merchantPayCalls, 'merchantPayCheckInList'))[1].merchantType },
      }),
    },
    CheckinServicesHtmlPage: {
      params: { content: { title: '全部专享功能', url: '/pages/checkin-services.html?merchantType=brand' } },
    },
    MerchantEnterProtocol: { params: { protocol: '/pages/checkin-contract.html', onConfirmed: () => {} } },
    EsignHtmlContent: {
      user: SIGNER,
      params: async demo => ({ source: new URL((await agreement(demo, 4)).signUrl!).pathname }),
    },
    PaymentStepInfo: HALF_PAID,
    CorporateAccountInformation: HALF_PAID,
    MerchantEnterCertificate: { user: '2019' },
    MerchantInfoItemEditor: { params: { type: 'openingTime' } },
    PersonalProtocolSign: { user: SIGNER },
    ProtocolSign: { user: SIGNER, params: { showTitleBar: true } },
    ProtocolDetailPage: {
      user: SIGNER,
      params: { data: { fileId: 'A1', fileName: '平台服务协议', signStatus: 0 } },
    },
    ProtocolSubmit: {
      user: SIGNER,
      params: async demo => ({ data: await agreement(demo, 1), signIde: 2 as const }),
    },
    ProtocolSignConfirm: { user: SIGNER, params: async demo => ({ protocolData: await agreement(demo, 4) }) },
  },
} satisfies Samples<typeof MerchantCheckinRoutes>
