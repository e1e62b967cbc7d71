import { type Ref, useImperativeHandle } from 'react'
import { OffShelfNotice } from '../../component/states/OffShelfNotice'
import { useMount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { useScreen } from '../../core/hooks/useScreen'
import { openView } from '../../core/routing/open'
import { BusinessRouter } from './BusinessRouter'
import { EnterpriseCancellation } from './EnterpriseCancellation'

/** Runs business functions behind their gate. Its holder calls the router; here stand its notices. */
export function BusinessAutoRouter({ ref }: { ref?: Ref<BusinessRouter> }) {
  const screen = useScreen()
  const [{ offShelfReason, isCancelling }, router] = useModel(() => new BusinessRouter(screen))
  useImperativeHandle(ref, () => router, [router])
  useMount(router.start)

  const close = () => router.set({ offShelfReason: '' })
  const openTakedown = () => {
    close()
    openView('MerchantTakedownDetail')
  }
  return (
    <>
      <OffShelfNotice
        isShow={Boolean(offShelfReason)}
        reason={offShelfReason}
        onClose={close}
        onPressDetail={openTakedown}
      />
      <EnterpriseCancellation visible={isCancelling} onClose={() => router.set({ isCancelling: false })} />
    </>
  )
}
