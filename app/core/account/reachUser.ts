import { netIp, netPort, SERVER_NAME, testNetIp, testNetPort } from '../config'
import { netSocket } from '../native/netSocket'
import { pushService } from '../pushService'
import { d } from '../state'

/** Lets the platform reach the signed-in user: over the host application's socket and by push. */
export const reachUser = (): void => {
  if (!d.user?.id) return
  const id = String(d.user.id)
  netSocket.init(id, d.uniqueId)
  if (SERVER_NAME === 'test') netSocket.connect(testNetIp, testNetPort)
  else netSocket.connect(netIp, netPort)
  pushService.bindAccount(id)
}
