import { route } from '../core/routing/route'
import type { PickupAddressRecord, ShippingAddressRecord } from '../core/types/address'
import type { MerchantAddressAddParams } from './address/MerchantAddressAdd'
import type { MineAddressParams } from './address/MineAddress'
import type { ShippingAddressEditParams } from './address/ShippingAddressEdit'
import type { MineAuthcPhoneCompleteParams } from './certification/MineAuthcPhoneComplete'
import type { LoginOptions } from './login/finishLogin'
import type { PhoneBinding } from './login/phoneBinding'
import type { MineChangePasswordParams } from './password/MineChangePassword'
import type { MineNickNameParams } from './profile/MineNickName'
import type { ShareQrcodeParams } from './profile/ShareQrcode'

export const loginRoutes = {
  Login: route<LoginOptions>(() => import('./login/Login')),
  LoginAuthcPhone: route<PhoneBinding>(() => import('./login/LoginAuthcPhone')),
  LoginPhone: route<LoginOptions>(() => import('./login/LoginPhone')),
  Register: route<LoginOptions>(() => import('./login/Register')),
}

const settingRoutes = {
  CustomerServicePage: route(() => import('./settings/CustomerServicePage')),
  Help: route(() => import('./settings/Help')),
  HelpVersion: route(() => import('./settings/HelpVersion')),
  MineChangePassword: route<MineChangePasswordParams>(() => import('./password/MineChangePassword')),
  MineRemoveAccount: route(() => import('./settings/MineRemoveAccount')),
  MineResetPassword: route<{ phone?: string }>(() => import('./password/MineResetPassword')),
  MineResetPayPassword: route(() => import('./password/MineResetPayPassword')),
  Setting: route(() => import('./settings/Setting')),
}

/** Certification. */
export const authcRoutes = {
  AuthcIdentityCard: route(() => import('./certification/AuthcIdentityCard')),
  AuthcPromoterIdentity: route(() => import('./certification/AuthcPromoterIdentity')),
  FillTheInformationComplete: route<{ title?: string }>(
    () => import('./certification/FillTheInformationComplete'),
  ),
  LicenseTemplate: route(() => import('./certification/LicenseTemplate')),
  MineAuthc: route(() => import('./certification/MineAuthc')),
  MineAuthcApple: route(() => import('./phone/MineAuthcApple')),
  MineAuthcPhone: route(() => import('./phone/MineAuthcPhone')),
  MineAuthcPhoneUnbinding: route(() => import('./phone/MineAuthcPhoneUnbinding')),
  MineAuthcPhoneComplete: route<MineAuthcPhoneCompleteParams>(
    () => import('./certification/MineAuthcPhoneComplete'),
  ),
  MineAuthcWechat: route(() => import('./certification/MineAuthcWechat')),
}

const profileRoutes = {
  MineNickName: route<MineNickNameParams>(() => import('./profile/MineNickName')),
  MineProfile: route(() => import('./profile/MineProfile')),
  ShareQrcode: route<ShareQrcodeParams>(() => import('./profile/ShareQrcode')),
}

const addressRoutes = {
  MerchantAddressAdd: route<MerchantAddressAddParams, PickupAddressRecord>(
    () => import('./address/MerchantAddressAdd'),
  ),
  MineAddress: route<MineAddressParams, ShippingAddressRecord>(() => import('./address/MineAddress')),
  ShippingAddressEdit: route<ShippingAddressEditParams>(() => import('./address/ShippingAddressEdit')),
}

export const accountRoutes = {
  ...loginRoutes,
  ...settingRoutes,
  ...authcRoutes,
  ...profileRoutes,
  ...addressRoutes,

  // Nothing in the client opens these routes.
  FillTheInformation: route(() => import('./certification/FillTheInformation')),
  LoginAppleView: route(() => import('./login/LoginAppleView')),
}
