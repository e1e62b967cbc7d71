/**
 * Everything that the client's screens share, as one object: the data record with its persistence, and
 * the service members. It stands on top of the core: modules of the core import each other, never this.
 * Test builds offer it in the browser's console. The calls of features are not listed here, so that each
 * table loads with its feature; `send` reaches them by verb and path.
 */
import { userLoginBySteplognin } from './account/appleLogin'
import { certCheck } from './account/certCheck'
import { personalSetInviteCode } from './account/inviteCode'
import { logout } from './account/logout'
import { passwords } from './account/passwords'
import { profile } from './account/profile'
import { login, register } from './account/register'
import { encryPt, initRsa, rsa } from './account/serverKey'
import { wechatLogin, wechatLoginByStepHandler, wechatLoginParams, wxLoginApi } from './account/wechatLogin'
import { accountCalls } from './calls/accounts'
import { addressCalls } from './calls/addresses'
import { bankCardCalls } from './calls/bankCards'
import { captchaCalls } from './calls/captchas'
import { cardCalls } from './calls/cards'
import { cartCalls } from './calls/cart'
import { catalogueCalls } from './calls/catalogue'
import { certificationCalls } from './calls/certification'
import { enterpriseCalls } from './calls/enterprise'
import { feedCalls } from './calls/feeds'
import { goodsCalls } from './calls/goods'
import { groupCalls } from './calls/groups'
import { mediaCalls } from './calls/media'
import { merchantCalls } from './calls/merchants'
import { messageCalls } from './calls/messages'
import { posterCalls } from './calls/posters'
import { profileCalls } from './calls/profile'
import { radarCalls } from './calls/radar'
import { searchCalls } from './calls/search'
import { sessionCalls } from './calls/session'
import { shareCalls } from './calls/share'
import { userDataCalls } from './calls/userData'
import { wechatBindingCalls } from './calls/wechatBinding'
import { uploadFile, uploadFiles, uploadImages } from './objectStorage/upload'
import { message, messageCheck, taskCounts, taskDemandTaskPage } from './olderMessages'
import { orders } from './orders'
import { payOrders } from './payOrders'
import { pins } from './pins'
import { places } from './places'
import { send, service } from './service'
import { getSettlementSum } from './settlement'
import { wxEnable } from './share/wxEnable'
import { d, load, save, saves } from './state'
import { toSource, toUrl } from './utils/mediaAddress'

export const globalData = {
  ...service({
    ...accountCalls,
    ...addressCalls,
    ...bankCardCalls,
    ...profileCalls,
    ...wechatBindingCalls,
    ...captchaCalls,
    ...catalogueCalls,
    ...certificationCalls,
    ...enterpriseCalls,
    ...merchantCalls,
    ...radarCalls,
    ...sessionCalls,
    ...userDataCalls,
    ...mediaCalls,
    ...messageCalls,
    ...groupCalls,
    ...cardCalls,
    ...goodsCalls,
    ...cartCalls,
    ...shareCalls,
    ...posterCalls,
    ...feedCalls,
    ...searchCalls,
  }),
  ...places,
  ...pins,
  ...payOrders,
  ...orders,
  send,
  d,
  save,
  saves,
  load,
  encryPt,
  rsa,
  initRsa,
  register,
  login,
  wxLoginApi,
  wechatLogin,
  wechatLoginByStepHandler,
  wechatLoginParams,
  userLoginBySteplognin,
  personalSetInviteCode,
  ...passwords,
  profile,
  logout,
  certCheck,
  getSettlementSum,
  message,
  messageCheck,
  taskCounts,
  taskDemandTaskPage,
  uploadFile,
  uploadFiles,
  uploadImages,
  wxEnable,
  toUrl,
  toSource,
}
