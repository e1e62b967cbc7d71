import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { companyOf } from '../../../card/detail/cardFacts'
import { BarButton } from '../../../component/bars/BarButton'
import { AppLogo } from '../../../component/graphics/AppLogo'
import { QRCode } from '../../../component/graphics/QRCode'
import { Page } from '../../../component/layout/Page'
import { Portrait } from '../../../component/media/Portrait'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { APP_NAME_STRING, minCode_sceneJoin } from '../../../core/appConstants'
import { useListen, useMount } from '../../../core/hooks/lifetime'
import { useScreen } from '../../../core/hooks/useScreen'
import { changeView } from '../../../core/routing/open'
import { d } from '../../../core/state'
import type { OccasionInfo } from '../../../core/types/occasion'
import { api, ofThisUser } from '../api'
import { common } from '../parts/common'
import { GreyLine, NameText } from '../parts/marks'
import { keepMemberHeads, loadMembers } from './memberHeads'

export interface OccasionQrcodeParams {
  id?: string
  /** Name and size, until the platform has answered. */
  occasionName?: string
  personNum?: number
  /** The occasion's own screen lies under this one. */
  goBackView?: boolean
}

const RETRIES = 3

/** The code that others scan to join an occasion. */
export default function MerchantClerkOccasionQrcode({
  id = '',
  occasionName = '',
  personNum = 0,
  goBackView,
}: OccasionQrcodeParams) {
  const { latest, after, exitView } = useScreen()
  const [info, setInfo] = useState<OccasionInfo | null>(null)
  const [isLoading, setLoading] = useState(false)
  const retries = useRef(0)
  const cancelRetry = useRef<() => void>(undefined)

  const loadHeads = async () => {
    const answer = await latest(ofThisUser(loadMembers(id, 0, 10)), 'heads')
    if (answer?.success) return keepMemberHeads(id, answer.data ?? [])
    if (!answer || retries.current++ >= RETRIES) return
    cancelRetry.current?.()
    cancelRetry.current = after(1000, loadHeads)
  }

  const load = async () => {
    if (!id) return
    setLoading(true)
    loadHeads()
    const answer = await latest(api.getOccasionInfo(id))
    if (!answer) return
    setLoading(false)
    if (answer.success) setInfo(answer.data)
  }
  useMount(load)
  // While others scan the code, their number grows.
  useListen('occasionMembers', change => {
    if (change?.groupId === id) setInfo(now => now && { ...now, count: change.count })
  })

  const goToOccasion = () => {
    if (!id) return
    if (goBackView) exitView()
    else changeView('MerchantClerkOccasionDetail', { groupId: id })
  }

  const creator = info?.situation?.clerk
  return (
    <Page
      title="邀请他人加入场合"
      back
      right={<BarButton onPress={goToOccasion}>前往场合</BarButton>}
      status={isLoading ? 'loading' : 'content'}
      onRefresh={load}
    >
      <View style={[common.card, styles.card]}>
        <View style={[common.beside, styles.creator]}>
          <Portrait address={creator?.headimg} size={60} round />
          <View style={common.texts}>
            <View style={[common.line, styles.apart]}>
              <NameText>{creator?.name}</NameText>
              <GreyLine>{creator?.phone}</GreyLine>
            </View>
            <GreyLine>{creator?.position}</GreyLine>
            <GreyLine>{creator && companyOf(creator)}</GreyLine>
          </View>
        </View>
        <GreyLine>邀请你加入</GreyLine>
        <AppText style={styles.name}>{info?.situation?.groupName ?? occasionName}</AppText>
        <GreyLine>{`场合人数: ${info?.count ?? personNum}`}</GreyLine>
        <View testID="occasion-code" style={styles.code}>
          <QRCode value={`${minCode_sceneJoin}?user=${d.user?.code ?? ''}&id=${id}`} size={w1(225)} />
          <View style={styles.centre}>
            {creator ? <Portrait address={creator.headimg} size={46} round /> : <AppLogo size={w1(46)} />}
          </View>
        </View>
        <GreyLine>{`微信或${APP_NAME_STRING}App扫一扫加入场合`}</GreyLine>
      </View>
    </Page>
  )
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: w1(6), padding: w1(20) },
  creator: {
    alignSelf: 'stretch',
    marginBottom: w1(14),
    paddingBottom: w1(20),
    borderBottomWidth: 1,
    borderColor: colors.line,
  },
  apart: { justifyContent: 'space-between' },
  name: { ...type.heading, fontSize: 22, lineHeight: 30, textAlign: 'center' },
  code: { alignItems: 'center', justifyContent: 'center', padding: w1(16) },
  centre: { position: 'absolute' },
})
