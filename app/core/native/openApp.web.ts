import { AlertDialog } from '../utils/alerts'
import type { OpenApp } from './types'

/** A browser cannot tell whether it has such an app, so it shows first what would open. */
export const openApp: OpenApp = async address => {
  const { protocol, pathname, searchParams } = new URL(address)
  const go = () => location.assign(address)
  if (protocol === 'tel:') AlertDialog('拨打电话', pathname, go, null, '拨打')
  else AlertDialog('发送短信', searchParams.get('body') ?? '', go, null, '打开短信')
  return true
}
