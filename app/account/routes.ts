import { route } from '../shell/route'
import type { MerchantAddressAddParams } from './address/MerchantAddressAdd'
import type { MineAddressParams } from './address/MineAddress'
import type { ShippingAddressEditParams } from './address/ShippingAddressEdit'
import type { LoginOptions } from './login/finishLogin'
import type { PhoneBinding } from './login/phoneBinding'

export const loginRoutes = {
  Login: route<LoginOptions>(() => import('./login/Login')),
  LoginAppleView: route(() => import('./login/LoginAppleView')),
  LoginAuthcPhone: route<PhoneBinding>(() => import('./login/LoginAuthcPhone')),
  LoginPhone: route<LoginOptions>(() => import('./login/LoginPhone')),
  Register: route<LoginOptions>(() => import('./login/Register')),
}

const addressRoutes = {
  MerchantAddressAdd: route<MerchantAddressAddParams>(() => import('./address/MerchantAddressAdd')),
  MineAddress: route<MineAddressParams>(() => import('./address/MineAddress')),
  ShippingAddressEdit: route<ShippingAddressEditParams>(() => import('./address/ShippingAddressEdit')),
}

export const accountRoutes = {
  ...loginRoutes,
  ...addressRoutes,
}
