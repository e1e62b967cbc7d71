import type { Ref } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { CapturedView } from '../../component/media/CapturedView'
import { w, w1, w2 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'
import type { Capturable } from '../../core/native/types'
import { d } from '../../core/state'
import { toSource } from '../../core/utils/mediaAddress'
import ground from '../../img/invitation.webp'
import { FramedImage } from './FramedImage'
import { InvitationCode } from './InvitationCode'
import { InvitationPerson } from './InvitationPerson'

interface Props {
  /** Address of the code's picture. */
  image?: string | null
  /** Ref to the view that is captured. */
  view: Ref<Capturable>
}

/** What the user sends to people whom he invites. */
export function InvitationPicture({ image, view }: Props) {
  const code = d.user?.code
  return (
    <CapturedView ref={view} style={styles.picture}>
      <View style={StyleSheet.absoluteFill}>
        <Image source={ground} resizeMode="stretch" style={styles.ground} />
      </View>
      <View style={styles.person}>
        <FramedImage source={toSource(d.user?.headimg)} width={w(160)} height={w(160)} borderWidth={0.5} />
        <InvitationPerson nameSize={14} color={colors.onMain} placeColor={colors.onMain} />
        <AppText style={styles.white}>邀你加入</AppText>
      </View>
      <View style={styles.code}>
        <InvitationCode image={image} size={0.35 * w2(375)} />
      </View>
      {Boolean(code) && <AppText style={[styles.white, styles.number]}>我的邀请码：{code}</AppText>}
    </CapturedView>
  )
}

const styles = StyleSheet.create({
  picture: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', paddingBottom: w1(36) },
  ground: { width: '100%', height: '100%' },
  person: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: w1(12),
    paddingHorizontal: w1(32),
    marginBottom: w1(20),
  },
  white: { fontSize: 14, color: colors.onMain },
  code: { padding: 1, borderRadius: 2, backgroundColor: colors.surface },
  number: { marginTop: w1(14), fontSize: 16 },
})
