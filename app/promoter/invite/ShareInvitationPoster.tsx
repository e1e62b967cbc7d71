import { useState } from 'react'
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native'
import { StatusBarView } from '../../component/bars/StatusBarView'
import { Page } from '../../component/layout/Page'
import { CapturedView } from '../../component/media/CapturedView'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { ShareSheetView } from '../../component/shareModule/ShareSheetView'
import { friend, moments, type ShareTarget, save } from '../../component/shareModule/shareTargets'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { exit } from '../../core/routing/open'
import { saveView } from '../../core/share/viewPictures'
import { checkinInvitation } from './invitations'
import { usePoster } from './usePoster'

const SIZE = { width: w1(295), height: w1(524) }

const TARGETS: ShareTarget<string>[] = [friend, moments, save]

/** The poster that invites an enterprise of one type to check in. It can be shared without its code. */
export default function ShareInvitationPoster({ type: merchantType }: { type?: string }) {
  const invitation = checkinInvitation(merchantType)
  const { view, status, qrCode, send } = usePoster(invitation)
  const { ground } = invitation
  const [scale, setScale] = useState(0.8)

  const fit = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.height) setScale(Math.min(1, layout.height / w1(620)))
  }

  return (
    <Page header={<StatusBarView />} status={status} scroll={false}>
      <View style={styles.area} onLayout={fit}>
        <View style={{ transform: [{ scale }] }}>
          <CapturedView ref={view} style={styles.poster}>
            {Boolean(ground) && <NetImage source={ground} {...SIZE} />}
            <View style={[styles.codeBox, { top: w1(merchantType === 'ultimate' ? 345 : 228) }]}>
              {Boolean(qrCode) && (
                <NetImage source={qrCode} width={w1(65)} height={w1(65)} borderRadius={radius.tag} />
              )}
            </View>
          </CapturedView>
        </View>
      </View>
      <ShareSheetView
        header={<AppText style={type.strong}>分享邀请入驻</AppText>}
        targets={TARGETS}
        onChannel={channel => (channel === 'save' ? saveView(view) : send(channel))}
        onCancel={exit}
      />
    </Page>
  )
}

const styles = StyleSheet.create({
  area: { flex: 1, minHeight: 0, marginTop: w1(15), alignItems: 'center', justifyContent: 'center' },
  poster: { ...SIZE, alignItems: 'center', backgroundColor: colors.surface },
  codeBox: {
    position: 'absolute',
    width: w1(70),
    height: w1(70),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.tag,
    backgroundColor: colors.surface,
  },
})
