import { useAppState, useListen, useListenToHost, useMount, useUnmount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { updateMsgSetting } from '../../core/im'
import { load } from '../../core/state'
import { Banners } from './Banners'
import { initIMData } from './conversations'

/** Milliseconds between two checks of the queue: after the start, and after the app was in the background. */
const FIRST_TICK = 10_000
const LATER_TICK = 2000

/** Announces pushes and chat messages over all screens, one banner at a time. */
export function TopPush() {
  const [{ showing }, banners] = useModel(() => new Banners())

  useMount(() => {
    initIMData()
    load('bannersOff')
    banners.startTimer(FIRST_TICK)
  })
  useUnmount(banners.stopTimer)
  useListenToHost('MessageEvent', event => event?.data && banners.addCommand(event.data))
  useListen('IMPushEvent', banners.addMessages)
  useListen('logoutClean', banners.clear)
  useListen('onLoginSuccess', () => {
    // A banner that is still up belongs to the former user.
    banners.close()
    updateMsgSetting()
  })

  useAppState('active', () => banners.startTimer(LATER_TICK))

  const Banner = banners.View
  if (!Banner || !showing) return null
  return (
    <Banner
      typeKey={showing.typeKey}
      data={showing.showData}
      isLeaving={showing.isLeaving}
      callBack={banners.open}
      close={banners.close}
    />
  )
}
