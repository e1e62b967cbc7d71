import { route } from '../shell/route'
import type { LoginOptions } from './login/finishLogin'

export const loginRoutes = {
  Login: route<LoginOptions>(() => import('./login/Login')),
  LoginPhone: route<LoginOptions>(() => import('./login/LoginPhone')),
}

export const accountRoutes = { ...loginRoutes }
