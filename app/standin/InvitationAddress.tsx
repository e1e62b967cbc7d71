import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors, type } from '../component/theme'
import { minCode_clerkApply } from '../core/appConstants'
import { shareCalls } from '../core/calls/share'
import { service } from '../core/service'

const { getParamsByBatchId } = service(shareCalls)

const isInvitation = async (path: string) => {
  if (path.includes('business_card_apply')) return true
  const [, id] = /batchId=(\w+)/.exec(path) ?? []
  return Boolean(id) && (await getParamsByBatchId({ id })).data?.key === 'applyPartner'
}

/** Under a card that invites a partner: the platform's page that stands in for the mini program's. */
export function InvitationAddress({ path }: { path: string }) {
  const [isShown, setShown] = useState(false)
  useEffect(() => {
    isInvitation(path).then(setShown)
  }, [path])
  if (!isShown) return null
  return (
    <AppText selectable style={styles.address}>
      {`${minCode_clerkApply}?${path.split('?')[1]}`}
    </AppText>
  )
}

const styles = StyleSheet.create({
  address: { ...type.tiny, padding: w1(10), color: colors.main, backgroundColor: colors.sunken },
})
